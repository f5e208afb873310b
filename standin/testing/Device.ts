import { createHmac } from "node:crypto";
import type { Standin } from "../createStandin";
import type { Fields } from "../requests/Call";
import { OAUTH, SIGNATURE_SECRETS } from "../settings";
import { digestOf } from "../state/Accounts";

const BASE = "/spanish/api/mobile/313100";

/** Signs a request as the app does. A separate implementation, in order to test the server's. */
export function signed(path: string, query: Record<string, string>, body: Fields): Fields {
  const all: Fields = { ...body, action_time: 1753100000, key_id: "this" };
  const render = (fields: Fields) =>
    Object.entries(fields)
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`);
  const text = `${BASE}${path}?${[...render(query), ...render(all)].join("&")}`;
  const key = createHmac("sha256", SIGNATURE_SECRETS.SIGNATURE_KEY_PROD_THIS);
  return { ...all, signature: key.update(text).digest("hex") };
}

/** A minimal client for tests. It sends real HTTP requests and stores nothing but its tokens. */
export class Device {
  tokens: { access_token?: string; refresh_token?: string } = {};

  constructor(private readonly standin: Standin) {}

  async post(path: string, body: Fields) {
    const response = await fetch(`${this.standin.url}${BASE}${path}`, {
      method: "POST",
      headers: { authorization: `Bearer ${this.tokens.access_token}` },
      body: JSON.stringify(body),
    });
    return { status: response.status, ...(await response.json()) };
  }

  call(action: string, body: Fields = {}) {
    return this.post(`/access/?action=${action}`, { platform: 4, ...body });
  }

  async signIn(login: string, password = "learn123") {
    const query = { response_type: "code", client_id: OAUTH.clientId, state: "auth" };
    const body = signed("/ordinary-auth", query, {
      platform: 4,
      login,
      password: digestOf(password),
    });
    const response = await this.post(`/ordinary-auth/?${new URLSearchParams(query)}`, body);
    if (response.error) return response;
    const client = { client_id: OAUTH.clientId, client_secret: OAUTH.clientSecret };
    this.tokens = await this.post("/token/", { ...client, code: response.code });
    return this.tokens;
  }

  async refresh() {
    const client = { client_id: OAUTH.clientId, client_secret: OAUTH.clientSecret };
    const { refresh_token } = this.tokens;
    this.tokens = await this.post("/refresh/", { ...client, refresh_token });
  }
}
