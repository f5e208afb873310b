import type { ApiParams } from "../ApiParams";

const SECRETS = new Set([
  "password",
  "confirmed",
  "current_password",
  "new_password",
  "confirm_password",
  "client_secret",
  "refresh_token",
  "current_refresh_token",
  "code",
  "identity_token",
]);
const MASK = "********";

/** Error records reach logs: no password, token or secret may travel in them. */
export const masked = (params: ApiParams): ApiParams =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, SECRETS.has(name) ? MASK : value]),
  );
