/*
 * Connects the endpoint names with the functions that answer them; each gets the call and the
 * server's state, and `access` in turn picks an action by `call.action` for signed-in learners.
 */
import type { Call } from "../requests/Call";
import type { ServerState } from "../state/ServerState";
import { access } from "./access";
import { changeForgottenPassword, sendResetMail } from "./passwordReset";
import { appleAuth, ordinaryAuth, refresh, signUp, tokenByCode } from "./signIn";
import { tokenFree } from "./tokenFree";

export const ENDPOINTS: Record<string, (call: Call, state: ServerState) => unknown> = {
  access,
  "token-free": tokenFree,
  "ordinary-auth": ordinaryAuth,
  "apple-auth": appleAuth,
  token: tokenByCode,
  refresh,
  signup: signUp,
  "forgot-password/send": sendResetMail,
  "forgot-password/change": changeForgottenPassword,
};
