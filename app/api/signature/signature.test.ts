/*
 * Sends requests from a newly loaded API layer to a local server, to check how they are signed and
 * what follows when a key or a signature is rejected. The layer is started anew before each test,
 * so the key manager doesn't remember keys that failed in an earlier one.
 */
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { signInRequest } from "../testing/signIn";
import { type ApiLayer, startApiLayer } from "../testing/startApiLayer";

for (const name of ["log", "warn", "error"] as const)
  vi.spyOn(console, name).mockImplementation(() => {});

let standin: Standin;
let api: ApiLayer;

beforeAll(async () => {
  standin = await createStandin();
});
afterAll(() => standin.close());
beforeEach(async () => {
  standin.reset();
  api = await startApiLayer(standin);
});

const signIn = () => signInRequest(api, "ana@example.com", SAMPLE_PASSWORD).run();
/**
 * The manager reads this entry first when it is created, so this is the key that the next launch
 * begins with.
 */
const storedKey = () => api.StorageFactory.getDefault().getString("js_askmCurrentKey");
const outdatedApp = { data: { error: "outdated-app" } };

test("the server accepts signed requests with special characters in the body and in the URL", async () => {
  // `encodeURIComponent` turns the space into %20 and the plus sign into %2B, but leaves *'()~! as
  // they are.
  const email = "Ünï & cødé+*'()~!@example.com";
  const factory = new api.ApiRequestFactory().setOptions({ isUseKeyProtection: true });
  const reset = factory.setUrlPoint(api.ApiUrlPoint.FORGOT_PASSWORD_SEND).createRequest();
  // By code unit, `B` sorts before `a`.
  const response = await reset.setPostParams({ email, B: true, a: 1, none: undefined }).run();
  expect(response).toMatchObject({ message: "There is no account with this email address." });
  const database = factory
    .setUrlPoint(api.ApiUrlPoint.FREE)
    .createRequest("get-database", "GET")
    .setGetParams({ language: "es-en", version: 1753013448, email });
  expect(await database.run()).toMatchObject({ data: { url: expect.any(String) } });
});

test("requests with a rejected key are repeated with the next key", async () => {
  standin.control.rejectKey("this");
  // Both requests may fail with `this`. `markKeyFailed` only replaces the current key, so the
  // second failure doesn't skip `static`.
  expect(await Promise.all([signIn(), signIn()])).toMatchObject([{}, {}]);
  expect(storedKey()).toBe("static");
});

test("the app counts as outdated if the server rejects all keys", async () => {
  for (const key of ["this", "static", "if"]) standin.control.rejectKey(key);
  await expect(signIn()).rejects.toMatchObject(outdatedApp);
  await expect(signIn()).rejects.toMatchObject(outdatedApp);
});

test("a request with a rejected signature isn't repeated with another key", async () => {
  // Only the app's secret changes. The key ID stays the same.
  api.fakeSecureConfig({ ...standin.settings, SIGNATURE_KEY_PROD_THIS: "wrong" });
  await expect(signIn()).rejects.toMatchObject(outdatedApp);
  expect(storedKey()).toBe("this");
});
