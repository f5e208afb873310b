/*
 * Replaces a forgotten password in two steps. `sendResetMail` issues a "reset" token for the
 * account and puts it into a link as `code`; `changeForgottenPassword` reads that token to find
 * the account again and stores the digest of the new password. Both check the signature before
 * anything else.
 */
import { linkOfPair } from "../content/pairs";
import type { Call } from "../requests/Call";
import { textOf } from "../requests/fields";
import { checkSignature } from "../requests/signature";
import { digestOf } from "../state/Accounts";
import type { ServerState } from "../state/ServerState";

/**
 * Returned, not thrown, so a client has to look at `status` to tell a refusal from a success.
 */
const refused = (message: string) => ({ status: "error", message });

/** Creates a link for a new password. Prints it to the console instead of sending an email. */
export function sendResetMail(call: Call, { accounts, tokens, rejectedKeys, url }: ServerState) {
  checkSignature(call, rejectedKeys);
  const email = textOf(call.fields, "email");
  const account = accounts.withEmail(email);
  if (!account) return refused("There is no account with this email address.");
  const code = tokens.issue("reset", account.id);
  const link = `${url}/handle-redirect/${linkOfPair(call.pair)}/forgot/change?code=${code}`;
  console.log(`Password reset for ${account.email}: ${link}`);
  return { status: "success", message: "" };
}

export function changeForgottenPassword(
  call: Call,
  { accounts, tokens, rejectedKeys }: ServerState,
) {
  checkSignature(call, rejectedKeys);
  const { state, userId } = tokens.read("reset", call.fields.code);
  const account = accounts.get(userId);
  if (state !== "valid" || !account)
    return refused("This link has expired. Please ask for another.");
  const password = textOf(call.fields, "password");
  // `confirmed` is compared as it came, so a missing one counts as a mismatch.
  if (password !== call.fields.confirmed) return refused("The passwords don't match.");
  account.passwordDigest = digestOf(password);
  return { status: "success", message: "", data: { email: account.email } };
}
