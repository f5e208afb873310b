/*
 * Looks up call.action in a table of handlers and returns what the chosen handler gives. The
 * handlers take what they need from the call and the shared server state: the pair, the query, the
 * body or the accounts. Three of them wrap their result in a data object, while a poster is passed
 * on just as media gives it. An unknown action ends in an HttpError with status 404, and so does a
 * missing picture.
 */
import { loadPair } from "../content/load";
import { media } from "../media/media";
import { linguisticList } from "../records/definitions";
import type { Call } from "../requests/Call";
import { textOf } from "../requests/fields";
import { HttpError } from "../requests/responses";
import { checkSignature } from "../requests/signature";
import type { ServerState } from "../state/ServerState";
import { isEmailValid } from "./signIn";

type FreeAction = (call: Call, state: ServerState) => unknown;

const ACTIONS: Record<string, FreeAction> = {
  "check-email-is-valid-and-used": ({ body }, { accounts }) => {
    const email = textOf(body, "email");
    // Only whether an account was found goes into the answer, nothing of the account itself.
    return { data: { isValid: isEmailValid(email), isUsed: Boolean(accounts.withEmail(email)) } };
  },

  "get-linguistic-data": ({ pair }) => {
    const { locale } = loadPair(pair);
    return {
      data: {
        pos: linguisticList("partOfSpeech", locale),
        persons: linguisticList("person", locale),
        styles: linguisticList("style", locale),
        tenses: linguisticList("tense", locale),
        quantities: linguisticList("quantity", locale),
      },
    };
  },

  "get-poster": ({ pair, query }) => {
    const { type, id } = query;
    const poster = media.poster(pair, String(type), Number(id));
    if (!poster) throw new HttpError(404, "not-found", `There is no picture of ${type} ${id}.`);
    return poster;
  },

  "get-database": (call, { rejectedKeys, url }) => {
    // This has to throw to refuse a call, because its result isn't used and the next line answers
    // regardless.
    checkSignature(call, rejectedKeys);
    return { data: { url: `${url}/databases/${textOf(call.query, "language")}.db` } };
  },
};

/** The endpoint for actions that need no sign-in. */
export function tokenFree(call: Call, state: ServerState) {
  const action = ACTIONS[call.action];
  if (!action) throw new HttpError(404, "unknown-action", `There is no action "${call.action}".`);
  return action(call, state);
}
