/*
 * Signs learners in and registers them. `ordinaryAuth` and `appleAuth` return only a code, which
 * `tokenByCode` exchanges for an access token and a refresh token; `refresh` later exchanges the
 * refresh token for new ones. Both exchanges find the account and session with `ownerOf` and hand
 * them to `newTokens`. `signUp` returns no code, so a sign-in has to follow it.
 */
import type { Call, Fields } from "../requests/Call";
import { textOf } from "../requests/fields";
import { HttpError } from "../requests/responses";
import { checkSignature } from "../requests/signature";
import { OAUTH } from "../settings";
import { type Account, digestOf } from "../state/Accounts";
import type { ServerState } from "../state/ServerState";
import type { TokenKind } from "../state/Tokens";
import { serverSettings, userData } from "./userData";

const ADDRESS = /^[^@\s]+@[^@\s]+\.[^@\s]+$/;

export const isEmailValid = (email: string) => ADDRESS.test(email.trim());

const nameIn = (email: string) => email.split("@")[0] ?? email;

/** Checks the email and password. Returns a code for `tokenByCode` that is valid for a minute. */
export function ordinaryAuth(call: Call, { accounts, tokens, rejectedKeys }: ServerState) {
  checkSignature(call, rejectedKeys);
  checkClient(call.query);
  const account = accounts.withEmail(textOf(call.body, "login"));
  // The request has to contain the digest, since it is compared unchanged. Without an account the
  // left side is undefined, so an unknown email gets the same error as a wrong password, and
  // `account` is certain to exist below.
  if (account?.passwordDigest !== textOf(call.body, "password"))
    throw new HttpError(400, "invalid_credentials", "The email or the password is incorrect.");
  return { code: tokens.issue("code", account.id) };
}

/** Signs in with Apple. Accepts any identity, and creates an account for a new email address. */
export function appleAuth({ query, fields, pair }: Call, { accounts, tokens, now }: ServerState) {
  checkClient(query);
  textOf(fields, "identity_token");
  textOf(fields, "nonce");
  const email = textOf(fields, "email");
  const known = accounts.withEmail(email);
  const facts = { email, passwordDigest: "", username: nameIn(email), primaryPair: pair };
  const { id } = known ?? accounts.add({ ...facts, created: now() });
  return { data: { code: tokens.issue("code", id), is_new_apple_user: !known } };
}

export function tokenByCode({ body }: Call, state: ServerState) {
  checkClient(body, OAUTH.clientSecret);
  const { account, session } = ownerOf(state, "code", body.code);
  return {
    ...newTokens(state, account, session),
    user_data: userData(state, account),
    serverSettings,
  };
}

export function refresh({ body }: Call, state: ServerState) {
  checkClient(body, OAUTH.clientSecret);
  const { account, session } = ownerOf(state, "refresh", body.refresh_token);
  return newTokens(state, account, session);
}

export function signUp({ body }: Call, { accounts, now }: ServerState) {
  const email = textOf(body, "email");
  if (!isEmailValid(email))
    throw new HttpError(400, "invalid_email", "It seems this email address is invalid.");
  if (accounts.withEmail(email))
    throw new HttpError(400, "email_used", "This email address is already registered.");
  // Here the password arrives as text and is digested, unlike in `ordinaryAuth`. An empty
  // `username` also falls back to the name in the email, because of `||`.
  accounts.add({
    email,
    passwordDigest: digestOf(textOf(body, "password")),
    username: String(body.username || nameIn(email)),
    primaryPair: textOf(body, "language"),
    created: now(),
  });
  return { data: { success: true } };
}

/**
 * Without `secret`, the request must not contain a `client_secret` either: both have to be
 * undefined to match.
 */
function checkClient({ client_id, client_secret }: Fields, secret?: string) {
  if (client_id !== OAUTH.clientId || client_secret !== secret)
    throw new HttpError(401, "invalid_client", "The client id or secret is wrong.");
}

/**
 * Also refuses a valid token if its account doesn't exist, so callers get an account in any case.
 */
function ownerOf({ accounts, tokens }: ServerState, kind: TokenKind, token: unknown) {
  const { state, userId, session } = tokens.read(kind, token);
  const account = accounts.get(userId);
  if (state !== "valid" || !account)
    throw new HttpError(401, "invalid-access", "Please sign in again.");
  return { account, session };
}

/** Issues tokens for a session, which stays the same from the sign-in on. */
const newTokens = ({ tokens }: ServerState, { id }: Account, session: number) => ({
  access_token: tokens.issue("access", id, session),
  expires_in: tokens.lifetimes.access,
  refresh_token: tokens.issue("refresh", id, session),
  refresh_expires_in: tokens.lifetimes.refresh,
});
