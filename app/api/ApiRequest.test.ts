import type { Fault } from "../../standin/control/faults";
import { SAMPLE_PASSWORD } from "../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../standin/createStandin";
import { signIn, signInRequest } from "./testing/signIn";
import { type ApiLayer, startApiLayer } from "./testing/startApiLayer";

const consoles = (["log", "warn", "error"] as const).map((name) =>
  vi.spyOn(console, name).mockImplementation(() => {}),
);
const loggedLines = () => consoles.flatMap((spy) => spy.mock.calls.map(([line]) => String(line)));

let standin: Standin;
let api: ApiLayer;

beforeAll(async () => {
  standin = await createStandin();
});
afterAll(() => standin.close());
beforeEach(async () => {
  // Forgets the lines of earlier tests but keeps the consoles silent.
  for (const spy of consoles) spy.mockClear();
  standin.reset();
  api = await startApiLayer(standin);
});

const getDatabase = () =>
  new api.ApiRequestFactory()
    .createRawRequest<Uint8Array>(`${standin.url}/databases/es-en.db`)
    .setIsBinaryDataResult(true, false);

test("a download reports its progress until it is canceled", async () => {
  const whole = await getDatabase().run();
  expect(new TextDecoder().decode(whole?.subarray(0, 13))).toBe("SQLite format");
  standin.control.injectFault("database", { kind: "trickle", ms: 200 });
  const request = getDatabase();
  const progress: number[] = [];
  const response = await request.run((percentage) => {
    progress.push(percentage);
    if (percentage >= 50) request.cancel();
  });
  expect(response).toBeUndefined();
  expect(progress.at(-1)).toBeLessThan(100);
  // The percentages may repeat but never fall: 10, 40, 40 passes, and 10, 40, 30 fails.
  expect(progress).toEqual([...progress].sort((a, b) => a - b));
  expect(loggedLines()).toContainEqual(expect.stringContaining("[API] Request was cancelled: "));
});

test("a request isn't sent if it is canceled during a token refresh", async () => {
  await signIn(api, { id: 11, email: "ana@example.com" });
  api.fakeClock(() => Date.now() + 2 * 3_600_000);
  standin.control.injectFault("refresh", { kind: "silent" });
  const take = vi.spyOn(standin.control.faults, "take");
  const request = new api.ApiRequestFactory().createTokenRequest("get-user-data");
  const response = request.run();
  await vi.waitFor(() => expect(take).toHaveBeenCalled());
  // The refresh has reached the server and stays unanswered, so `cancel` has to end the wait for
  // the token.
  request.cancel();
  expect(await response).toBeUndefined();
  expect(take.mock.calls).toEqual([["refresh"]]);
});

test.each<[code: number, why: string, fault?: Fault]>([
  [-1, "there is no network"],
  [999, "the response is lost", { kind: "lost" }],
  [999, "the response is incomplete", { kind: "cut" }],
  [404, "the server responds with status 404", { kind: "refuse", status: 404, error: "gone" }],
])("a request fails with error code %i if %s", async (code, _why, fault) => {
  if (fault) standin.control.injectFault("database", fault);
  else api.fakeNetwork(false);
  await expect(getDatabase().run()).rejects.toMatchObject({ code });
});

test("a request succeeds even if the server's time can't be stored", async () => {
  const { keyValueStore } = await import("@/platform/keyValue");
  // Simulates full storage for one key. Writes to other keys are silently dropped.
  const storing = vi.spyOn(keyValueStore, "set").mockImplementation((key) => {
    if (key === "device_clock") throw new Error("The quota has been exceeded");
  });
  const response = await signInRequest(api, "ana@example.com", SAMPLE_PASSWORD).run();
  expect(response?.code).toBeTruthy();
  // Without this check, the test would also pass if the time was never written.
  expect(storing).toHaveBeenCalledWith("device_clock", expect.anything());
  storing.mockRestore();
});

test("a request fails if the server doesn't respond for a minute", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  // Settles only when its signal is aborted, so the timeout has to come from the API layer.
  api.fakeHttp(
    (_url, { signal }) =>
      new Promise((_resolve, reject) => signal?.addEventListener("abort", reject)),
  );
  // Handles the rejection before the clock moves. Otherwise it would count as unhandled while the
  // timers advance.
  const response = expect(getDatabase().run()).rejects.toMatchObject({ code: 999 });
  await vi.advanceTimersByTimeAsync(60_000);
  await response;
  vi.useRealTimers();
});

test("a failed sign-in logs neither the password nor its hash", async () => {
  const request = signInRequest(api, "ana@example.com", "wrong");
  const error = await request.run().catch((thrown) => thrown);
  expect(error).toMatchObject({
    code: 400,
    data: { error: "invalid_credentials" },
    params: { login: "ana@example.com", password: "********", platform: 4 },
  });
  // `run` leaves the parameters as they were sent in `postParams`, so this is the value that
  // mustn't show up.
  const { password } = request.postParams;
  // Makes sure that the failure was logged at all, because an empty log would pass the next check.
  expect(loggedLines().join()).toContain("invalid_credentials");
  expect(loggedLines().join() + JSON.stringify(error)).not.toContain(password);
});
