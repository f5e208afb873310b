import { ACTIONS } from "../actions";
import { Refusal } from "../requests/answers";
import type { Call } from "../requests/Call";
import type { World } from "../world/World";

/** The endpoint for signed-in learners. */
export function access(call: Call, world: World) {
  // Audio players only get a URL and send no headers, so the URL contains the token.
  const token = call.bearer ?? call.query.access_token;
  const { state, userId, session } = world.tokens.read("access", token);
  const account = world.accounts.get(userId);
  if (state !== "valid" || !account)
    throw new Refusal(401, "invalid-access", "Please sign in again.");
  const action = ACTIONS[call.action];
  if (!action) throw new Refusal(404, "unknown-action", `There is no action "${call.action}".`);
  return action({
    ...call,
    world,
    account,
    session,
    ledger: (matter) => world.ledger(userId, call.pair, matter, session),
    sharedLedger: (matter) => world.ledger(userId, "", matter, session),
  });
}
