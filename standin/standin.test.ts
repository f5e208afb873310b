import { createHmac } from "node:crypto";
import { createStandin, type Standin } from "./createStandin";
import { OAUTH, SIGNATURE_SECRETS } from "./settings";
import { digestOf } from "./world/Accounts";

const CLIENT = { client_id: OAUTH.clientId, client_secret: OAUTH.clientSecret };
const SPANISH = "/spanish/api/mobile/313100";

let standin: Standin;
beforeAll(async () => {
  standin = await createStandin();
});
beforeEach(() => standin.reset());
afterAll(() => standin.close());

async function post(path: string, body: object, token?: string) {
  const answer = await fetch(`${standin.url}${path}`, {
    method: "POST",
    headers: token ? { authorization: `Bearer ${token}` } : {},
    body: JSON.stringify(body),
  });
  return { status: answer.status, ...(await answer.json()) };
}

function signed(path: string, query: Record<string, string>, body: object) {
  const all = { ...body, action_time: 1753100000, key_id: "this" };
  const text = [query, all]
    .map((fields) =>
      Object.entries(fields)
        .sort(([a], [b]) => (a < b ? -1 : 1))
        .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
        .join("&"),
    )
    .join("&");
  const signature = createHmac("sha256", SIGNATURE_SECRETS.SIGNATURE_KEY_PROD_THIS)
    .update(`${path}?${text}`)
    .digest("hex");
  return { ...all, signature };
}

async function signIn(login: string, password = "learn123") {
  const query = { response_type: "code", client_id: OAUTH.clientId, state: "auth" };
  const path = `${SPANISH}/ordinary-auth`;
  const body = signed(path, query, { platform: 4, login, password: digestOf(password) });
  const { code, error } = await post(`${path}/?${new URLSearchParams(query)}`, body);
  return error ? { error } : post(`${SPANISH}/token/`, { ...CLIENT, code });
}

test("a learner signs in, and a refresh gives new tokens", async () => {
  const { access_token, refresh_token, user_data } = await signIn("cleo@example.com");
  expect(user_data).toMatchObject({ user_id: 13, primary_lang: "ja-en" });
  const asked = `${SPANISH}/access/?action=get-user-data`;
  expect((await post(asked, {}, access_token)).userData.email).toBe("cleo@example.com");
  standin.control.expire("access");
  expect((await post(asked, {}, access_token)).error).toBe("access-expired");
  const renewed = await post(`${SPANISH}/refresh/`, { ...CLIENT, refresh_token });
  expect((await post(asked, {}, renewed.access_token)).status).toBe(200);
  expect((await post(asked, {}, "null")).error).toBe("invalid-access");
});

test("a wrong password, a changed text and a rejected key are told apart", async () => {
  expect(await signIn("ana@example.com", "wrong")).toEqual({ error: "invalid_credentials" });
  const path = `${SPANISH}/forgot-password/send`;
  const body = signed(path, {}, { email: "ana@example.com" });
  expect((await post(path, { ...body, email: "ben@example.com" })).error).toBe("invalid_signature");
  standin.control.rejectKey("this");
  expect((await post(path, body)).error).toBe("invalid_key_id");
});
