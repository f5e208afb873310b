/*
 * Checks what `SSLPinningManager` passes to certificate pinning and what it logs when pinning
 * fails. The fake records each call and reports a failure on demand through `fail`, or refuses to
 * start if it is given an error.
 */
import { fakeCertificatePinning } from "@/platform/certificatePinning/index.node";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { SSLPinningManager } from "./SSLPinningManager";

const errors = vi.spyOn(console, "error").mockImplementation(() => {});
const lastError = () => errors.mock.lastCall?.[0];

// The doubled separator and the port are there to be removed: the expected call has just the keys
// "first" and "second", and the domain without ":8443".
beforeEach(() =>
  fakeSecureConfig({ SSL_KEYS: "first||second", API_DOMAIN_PRODUCTION: "learn.example:8443" }),
);

test("all pinned keys are logged as invalid if the server's certificate matches none of them", async () => {
  const pinning = fakeCertificatePinning();
  const manager = new SSLPinningManager();
  await manager.init();
  const usual = { domain: "learn.example", publicKeyHashes: ["first", "second"] };
  expect(pinning.calls).toEqual([usual]);

  pinning.fail({ message: "unknown key", serverHostname: "api.learn.example" });
  expect(errors).toHaveBeenCalledWith(
    "SSL Pinning error: unknown key; Server: api.learn.example; Invalid keys: first, second",
  );
  expect(lastError()).toBe("No valid SSL pinning keys remaining");
  // The failure must not start pinning a second time, so there is still one call.
  expect(pinning.calls).toEqual([usual]);

  // With the failure above, this makes five, but the counter must stop at 3.
  for (let failure = 0; failure < 4; failure++) pinning.fail({ serverHostname: "learn.example" });
  expect(manager.currentRetry).toBe(3);
});

test("the app starts without certificate pinning if the device doesn't support it", async () => {
  fakeCertificatePinning(new Error("no such facility"));
  await new SSLPinningManager().init();
  expect(lastError()).toBe("SSL Pinning initialization error: no such facility");
});
