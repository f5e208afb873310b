/*
 * Checks that the build's settings lead to the right host, keys and user agent. Each test replaces
 * the platform's build facts, device or settings with fakes and then calls the real configuration
 * code, which reads them at the time of the call.
 */
import { fakeBuildFacts } from "@/platform/build/index.node";
import { fakeDevice } from "@/platform/device/index.node";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import settingNames from "@/platform/secureConfig/names.json";
import { KeysStorage } from "./KeysStorage";
import { serverHost } from "./serverChoice";
import { UserAgentManager } from "./UserAgentManager";

// Calls without arguments restore the defaults. Without them, one test's emulator or settings
// would leak into the next.
afterEach(() => {
  fakeBuildFacts();
  fakeDevice();
  fakeSecureConfig();
});

// Without a choice, production is used. 7 is neither 0 (production) nor 2 (first demo), so it ends
// at the second demo server. All demo choices share "key D".
test.each([
  [undefined, "production", "key P"],
  ["0", "production", "key P"],
  ["1", "second demo", "key D"],
  ["2", "first demo", "key D"],
  ["7", "second demo", "key D"],
])(
  'API_SERVER_CHOICE=%s selects the host "%s" and the push-notification key "%s"',
  (choice, host, key) => {
    // All hosts and both keys are present in each case, so a wrong choice gives a wrong text and
    // not just a missing one.
    fakeSecureConfig({
      API_SERVER_CHOICE: choice,
      API_DOMAIN_PRODUCTION: "production",
      API_DOMAIN_DEMO_1: "first demo",
      API_DOMAIN_DEMO_2: "second demo",
      ONESIGNAL_APP_ID_PROD: "key P",
      ONESIGNAL_APP_ID_DEMO: "key D",
    });
    expect(serverHost()).toBe(host);
    expect(KeysStorage.getOneSignalAppId()).toBe(key);
  },
);

test("the key of an archive is computed from its name and the salt", () => {
  fakeSecureConfig({ ARCHIVE_ENCRYPTION_SALT: "salt" });
  // Pins the double hash and the cut from index 8 to 24, which leaves 16 characters. Any change to
  // these steps gives other keys.
  expect(KeysStorage.getArchivesEncryptionKey("definitions")).toBe("c6cf21d3df8f632f");
});

test("an emulator gets no keys for the recommendation service", () => {
  fakeSecureConfig({ RECOMBEE_KEY_PROD: "id", RECOMBEE_SECRET_PROD: "token" });
  expect(KeysStorage.getRecombeeData()).toEqual(["id", "token"]);
  // The settings stay the same, so only the switch to an emulator can empty the keys.
  fakeDevice({ isPhysical: false });
  expect(KeysStorage.getRecombeeData()).toEqual(["", ""]);
});

test("the user agent describes the build and the device, with defaults for unknown values", () => {
  const manager = new UserAgentManager();
  fakeBuildFacts({ version: "2.10.3" });
  expect(manager.getUserAgent()).toBe(
    "Qolvera android app / v:2.10.3 / api:313100 / 15 / d:phone / s:390x844",
  );
  expect(manager.getBuildVersion(true)).toBe("2103");
  fakeBuildFacts({ version: undefined });
  // The fractional width shows that the resolution is passed on unrounded.
  fakeDevice({ isTablet: true, osVersion: undefined, windowSize: { width: 1024.5, height: 768 } });
  expect(manager.getUserAgent()).toBe(
    "Qolvera android app / v:000 / api:313100 / N/A / d:tablet / s:1024.5x768",
  );
  expect(manager.getDeviceClass()).toBe("Android tablet");
});

test.each(["0", "1"])(
  "every service gets its keys from the build settings (API_SERVER_CHOICE=%s)",
  (choice) => {
    // Gives each listed setting its own name as its value, so each key that is read under a listed
    // name is non-empty. The choices 0 and 1 cover the names ending in `_PROD` and `_DEMO`.
    const settings = Object.fromEntries(settingNames.map((name) => [name, name]));
    fakeSecureConfig({ ...settings, API_SERVER_CHOICE: choice });
    const keys = [
      KeysStorage.getInstabugAppToken(),
      KeysStorage.getOneSignalAppId(),
      ...KeysStorage.getRecombeeData(),
      ...KeysStorage.getRudderstackData(),
      ...KeysStorage.getSslPinningKeys(),
      KeysStorage.getYouTubeSourceURL(),
    ];
    // Recombee and Rudderstack give two values each, the other four methods one each: 2 × 2 + 4 =
    // 8. The SSL setting counts once, because its name contains no "||".
    expect(keys).toHaveLength(8);
    expect(keys).not.toContain("");
  },
);
