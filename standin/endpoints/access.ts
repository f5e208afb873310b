import { ACTIONS } from "../actions";
import type { Call } from "../requests/Call";
import { HttpError } from "../requests/responses";
import type { ServerState } from "../state/ServerState";

/** The endpoint for signed-in learners. */
export function access(call: Call, serverState: ServerState) {
  // Audio players only get a URL and send no headers, so the URL contains the token.
  const token = call.bearer ?? call.query.access_token;
  const { state, userId, session } = serverState.tokens.read("access", token);
  const account = serverState.accounts.get(userId);
  if (state !== "valid" || !account)
    throw new HttpError(401, "invalid-access", "Please sign in again.");
  const action = ACTIONS[call.action];
  if (!action) throw new HttpError(404, "unknown-action", `There is no action "${call.action}".`);
  return action({
    ...call,
    state: serverState,
    account,
    session,
    ledger: (dataKind) => serverState.ledger(userId, call.pair, dataKind, session),
    sharedLedger: (dataKind) => serverState.ledger(userId, "", dataKind, session),
  });
}
