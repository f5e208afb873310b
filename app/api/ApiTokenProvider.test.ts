import type { MockInstance } from "vitest";
import type { Fault, Faults } from "../../standin/control/faults";
import { createStandin, type Standin } from "../../standin/createStandin";
import { ENDPOINTS } from "../../standin/endpoints";
import { refresh as refreshTokens } from "../../standin/endpoints/signIn";
import { signIn } from "./testing/signIn";
import { type ApiLayer, startApiLayer } from "./testing/startApiLayer";

for (const name of ["log", "warn", "error"] as const)
  vi.spyOn(console, name).mockImplementation(() => {});

const HOUR = 3_600_000;

let standin: Standin;
let api: ApiLayer;
let called: MockInstance<Faults["take"]>;
let logouts: number;

beforeAll(async () => {
  standin = await createStandin();
  // Only watches: without a mock implementation, injected faults still take effect.
  called = vi.spyOn(standin.control.faults, "take");
});
afterAll(() => standin.close());

/** The learner signed in two hours ago, so the access token has expired. */
beforeEach(async () => {
  standin.reset();
  api = await startApiLayer(standin);
  await signIn(api, { id: 11, email: "ana@example.com" });
  api.fakeClock(() => Date.now() + 2 * HOUR);
  // Forgets the calls of earlier tests and of the sign-in, so that counting starts here.
  called.mockClear();
  logouts = 0;
  api.eventBus.on(api.BROADCAST_EVENTS.LOGOUT_NEEDED, () => {
    logouts += 1;
    // Simulates another request that needs a token before the sign-out deletes it.
    void api.AuthorizationChecker.isUserAuthorized();
  });
});

const refreshes = () => called.mock.calls.filter(([name]) => name === "refresh").length;
const getUserData = () =>
  new api.ApiRequestFactory()
    .createTokenRequest<{ userData: { username: string } }>("get-user-data")
    .run();
/**
 * More than a query: if the access token has expired, this can start a refresh, and a rejected
 * refresh triggers a sign-out.
 */
const isSignedIn = () => api.AuthorizationChecker.isUserAuthorized();

test("requests that start at the same time share one token refresh", async () => {
  const responses = await Promise.all([getUserData(), getUserData(), getUserData()]);
  expect(responses.map((response) => response?.userData.username)).toEqual(["Ana", "Ana", "Ana"]);
  expect(refreshes()).toBe(1);
  // A new provider reads its tokens from the storage, so this shows that they were stored and not
  // just kept in memory.
  const stored = new api.ApiTokenProvider(api.StorageFactory.getDefault());
  expect([stored.isAccessTokenExpired(), stored.isRefreshTokenExpired()]).toEqual([false, false]);
});

test("a rejected access token is refreshed only once", async () => {
  api.fakeClock();
  standin.control.expire("access");
  const responses = await Promise.all([getUserData(), getUserData(), getUserData()]);
  expect(responses.map((response) => response?.userData.username)).toEqual(["Ana", "Ana", "Ana"]);
  // Each rejected request expires the old token, but then joins the running refresh. One that
  // comes later finds a new token, which `expireAccessToken` leaves alone.
  expect(refreshes()).toBe(1);
  const refusal = { kind: "refuse", status: 401, error: "invalid-access" } as const;
  // Enough refusals to reject the repeated request too, so the error reaches the caller.
  standin.control.injectFault("get-user-data", refusal, 10);
  await expect(getUserData()).rejects.toMatchObject({ code: 401 });
  // One refresh from above and one for the refused request. The refresh itself succeeded, so there
  // is no sign-out.
  expect([refreshes(), logouts]).toEqual([2, 0]);
});

test("an archive is requested again if the response rejects the token, even with status 200", async () => {
  api.fakeClock();
  // The status looks like a success, so the refusal has to be found in the body, although the
  // caller expects binary data.
  const refusal = { kind: "refuse", status: 200, error: "invalid-access" } as const;
  standin.control.injectFault("content-zip", refusal);
  const archive = await new api.ApiRequestFactory()
    .createTokenRequest<Uint8Array>("content-zip")
    .setPostParams({ id: 1 })
    .setIsBinaryDataResult(true)
    .run();
  // ZIP archives start with these two letters.
  expect(new TextDecoder().decode(archive?.subarray(0, 2))).toBe("PK");
});

test("a request waits for a running token refresh, even if an earlier one failed", async () => {
  api.fakeClock();
  const provider = api.ApiTokenProvider.getInstance();
  const old = await provider.getAccessToken();
  standin.control.injectFault("refresh", { kind: "refuse", status: 503 });
  await expect(provider.refreshAccessToken()).rejects.toMatchObject({ code: 503 });
  // Not awaited, so that the next line meets a running refresh. The failed one has already been
  // forgotten and isn't reused.
  const renewal = provider.refreshAccessToken();
  expect(await provider.getAccessToken()).not.toBe(old);
  await renewal;
  expect(refreshes()).toBe(2);
});

test.each<[what: string, fault: Fault | undefined, thrown: object]>([
  ["there is no network", undefined, { code: -1 }],
  ["the response is lost", { kind: "lost" }, { code: 999 }],
  ["the server is down", { kind: "refuse", status: 503 }, { code: 503 }],
  ["the server is busy", { kind: "refuse", status: 429 }, { code: 429 }],
  ["the response is empty", { kind: "empty" }, { message: "Failed to refresh token" }],
])("a failed token refresh doesn't sign the learner out if %s", async (_what, fault, thrown) => {
  // Twice, because `isSignedIn` may ask for a token again after the failed request.
  if (fault) standin.control.injectFault("refresh", fault, 2);
  else api.fakeNetwork(false);
  await expect(getUserData()).rejects.toMatchObject(thrown);
  expect(await isSignedIn()).toBe(true);
  expect(logouts).toBe(0);
  // Removes faults that weren't used up. The last request then succeeds only if the tokens have
  // survived.
  standin.control.faults.clear();
  api.fakeNetwork(true);
  expect(await getUserData()).toMatchObject({ userData: { username: "Ana" } });
});

test.each([
  ["refresh token", ["refresh_token", "refresh_expires_in"]],
  ["expiry date of the refresh token", ["refresh_expires_in"]],
])("the old %s is kept if a token refresh returns no new one", async (_what, missing) => {
  const now = Date.now();
  // A fixed time keeps the sums exact: with an expiry of 1000 and a clock of 400, 600 seconds are
  // left, and 400 + 600 is 1000 again. A running clock could add a second in between.
  api.fakeClock(() => now + 2 * HOUR);
  const refresh = vi.spyOn(ENDPOINTS, "refresh").mockImplementation((call, state) => {
    const response = Object.entries(refreshTokens(call, state));
    return Object.fromEntries(response.filter(([name]) => !missing.includes(name)));
  });
  const { EXPIRE_REFRESH_TIMESTAMP } = api.STORAGE_KEYS.TOKEN;
  const expiry = () => api.StorageFactory.getDefault().getNumber(EXPIRE_REFRESH_TIMESTAMP);
  const expiryAtSignIn = expiry();
  await getUserData();
  // The token from the first refresh has expired by now, so the second refresh has to use the
  // refresh token that was kept.
  api.fakeClock(() => now + 4 * HOUR);
  expect(await getUserData()).toMatchObject({ userData: { username: "Ana" } });
  expect([refreshes(), logouts]).toEqual([2, 0]);
  expect(expiry()).toBe(expiryAtSignIn);
  refresh.mockRestore();
});

test("a rejected token refresh triggers only one sign-out", async () => {
  standin.control.expire("refresh");
  expect(await isSignedIn()).toBe(false);
  // The listener asks for a token again during the sign-out. It gets none, because the provider
  // remembers the refused refresh token, so no second refresh or sign-out follows.
  expect(logouts).toBe(1);
  // Without a token, the request is refused, and `run` doesn't repeat it because there was no
  // access token to renew.
  await expect(getUserData()).rejects.toMatchObject({ data: { error: "invalid-access" } });
  expect(refreshes()).toBe(1);
});

test.each([200, 422])(
  "a token refresh that is rejected with status %i ends the session",
  async (status) => {
    standin.control.injectFault("refresh", { kind: "refuse", status, error: "invalid_grant" });
    expect(await isSignedIn()).toBe(false);
    await expect(getUserData()).rejects.toMatchObject({ data: { error: "invalid-access" } });
    expect(refreshes()).toBe(1);
  },
);

test("a token refresh fails if the server doesn't respond for 15 seconds", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  standin.control.injectFault("refresh", { kind: "silent" });
  // Handles the rejection before the timers advance, so that it doesn't count as unhandled.
  const failure = expect(getUserData()).rejects.toMatchObject({ code: 999 });
  await vi.waitFor(() => expect(refreshes()).toBe(1));
  await vi.advanceTimersByTimeAsync(15_000);
  await failure;
  vi.useRealTimers();
  expect(refreshes()).toBe(1);
  // The failed refresh no longer blocks others, and the learner is still signed in.
  expect(await getUserData()).toMatchObject({ userData: { username: "Ana" } });
});

test("new tokens are discarded if they arrive after the sign-out", async () => {
  standin.control.injectFault("refresh", { kind: "slow", ms: 50 });
  const provider = api.ApiTokenProvider.getInstance();
  const refreshed = provider.getAccessToken();
  // Runs before the response arrives. The refresh token then differs from the one that was sent,
  // so `renewTokens` drops the new tokens.
  provider.clear();
  expect(await refreshed).toBeUndefined();
  // Looks in the storage too, because the provider loads the tokens again if it has none in
  // memory.
  expect(provider.getCurrentRefreshToken()).toBeUndefined();
});

test("a waiting request isn't sent with the token of the next learner", async () => {
  standin.control.injectFault("refresh", { kind: "slow", ms: 50 });
  const response = getUserData();
  // Raises the sign-out count, which the waiting request compares with the count from its
  // creation. It fails, even if Ben's token is already there.
  api.ApiTokenProvider.getInstance().clear();
  await signIn(api, { id: 12, email: "ben@example.com" });
  await expect(response).rejects.toMatchObject({ code: expect.any(Number) });
  expect((await getUserData())?.userData.username).toBe("Ben");
});

test("a learner stays signed in offline until the refresh token expires", async () => {
  api.fakeNetwork(false);
  expect(await isSignedIn()).toBe(true);
  // Longer than the refresh token is valid, so being offline no longer helps.
  api.fakeClock(() => Date.now() + 31 * 24 * HOUR);
  expect(await isSignedIn()).toBe(false);
  api.fakeClock();
  // The tokens are valid again at this time, but they aren't enough without the user's ID.
  api.StorageFactory.getDefault().remove(api.STORAGE_KEYS.USER.ID);
  expect(await isSignedIn()).toBe(false);
});
