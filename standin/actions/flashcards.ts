import { FIRST_OWN_SET } from "../content/ids";
import { loadPair } from "../content/load";
import { setRecord } from "../records/catalogue";
import { listOf } from "../requests/fields";
import { editedSince } from "../state/editions";
import type { Actions, LearnerCall } from "./Action";
import { newChanges } from "./newChanges";

interface SetWord {
  definition_id: number;
  date_added: number;
  order?: number;
}

interface SetChange {
  /** "new" until the server has assigned an id; `alias` then contains the device's own id. */
  id: number | "new";
  alias?: number;
  type: "add" | "remove";
  name: string;
  date: number;
  words: SetWord[];
  /** The ids of added and removed words. If this is missing, `words` replaces the whole set. */
  changed_words?: number[];
}

interface Subscription {
  id: number;
  subscribed: boolean;
  last_action_date: number;
  favorite: number;
}

/** A learner's own set has the same format as an official one. */
export type OwnSet = ReturnType<typeof setRecord>;

export const ownSetRecord = (
  id: number,
  { type, name, date, words }: Pick<SetChange, "type" | "name" | "date" | "words">,
): OwnSet => ({
  id,
  action: type,
  name,
  title_analytic_en: name,
  publish_date: date,
  difficulty: 1,
  words_count: words.length,
  is_official: 0,
  description: "",
  subscribers: 1,
  words: words.map((word, index) => ({ ...word, order: index + 1 })),
});

function subscribe(call: LearnerCall, id: number, change: Partial<Subscription>): void {
  const subscriptions = call.ledger<Subscription>("subscriptions");
  const known = subscriptions.get(id) ?? { id, subscribed: true, favorite: 0 };
  subscriptions.put(id, { last_action_date: call.state.now(), ...known, ...change });
}

/** Returns the set's id. A new set gets an id that stays the same if the set is sent again. */
function numberOfSet(call: LearnerCall, { id, alias }: SetChange): number {
  if (id !== "new") return Number(id);
  const numbers = call.ledger<number>("set aliases");
  const number = numbers.get(String(alias)) ?? FIRST_OWN_SET + numbers.all().length;
  numbers.put(String(alias), number);
  return number;
}

const changedWordsOf = ({ words, changed_words }: SetChange) =>
  words.filter(({ definition_id }) => changed_words?.includes(definition_id) ?? true);

/**
 * The set's words after the change. Words that this device hasn't changed stay as they are on the
 * server, because other devices may have changed them.
 */
function wordsAfter(change: SetChange, known?: OwnSet): SetWord[] {
  const { changed_words, words } = change;
  const others = (known?.action === "add" ? known.words : words).filter(
    ({ definition_id }) => changed_words && !changed_words.includes(definition_id),
  );
  return [...changedWordsOf(change), ...others];
}

function saveSets(call: LearnerCall, changes: SetChange[]): void {
  const sets = call.ledger<OwnSet>("sets");
  const subscriptions = call.ledger<Subscription>("subscriptions");
  const identityOf = (change: SetChange) => {
    const { date, type, changed_words } = change;
    const id = numberOfSet(call, change);
    return JSON.stringify([id, date, type, changed_words, changedWordsOf(change)]);
  };
  for (const change of newChanges(call, "sets", changes, identityOf, identityOf)) {
    const id = numberOfSet(call, change);
    const isOfficial = loadPair(call.pair).sets.some((set) => set.id === id);
    const words = wordsAfter(change, sets.get(id));
    if (!isOfficial) sets.put(id, ownSetRecord(id, { ...change, words }));
    const subscribed = change.type === "add";
    // Writes the subscription only if it changes: a device isn't sent what it wrote last, so it
    // would never learn that another device has made the set a favorite.
    if (subscriptions.get(id)?.subscribed !== subscribed)
      subscribe(call, id, { subscribed, last_action_date: change.date });
  }
}

function officialSets({ pair, body, state }: LearnerCall) {
  const { changed, removed } = editedSince(state, pair, "set", body["browse-date"]);
  const sets = loadPair(pair).sets.filter(({ id }) => changed.has(id));
  return [
    ...sets.map((set) => setRecord(set, state.now())),
    ...removed.map((id) => ({ id, action: "remove" })),
  ];
}

export const flashcardActions: Actions = {
  "flashcard-list": (call) => {
    const changes = listOf<SetChange>(call.body, "actions");
    saveSets(call, changes);
    const sets = call.ledger<OwnSet>("sets");
    const made = new Map(
      changes.flatMap((set) => (set.id === "new" ? [[numberOfSet(call, set), set.alias]] : [])),
    );
    // A new set is listed twice: the first entry tells the device which id replaces its own, the
    // second contains the set.
    const told = changes.flatMap((set) => sets.get(numberOfSet(call, set)) ?? []);
    const user = [
      ...[...made].map(([id, alias]) => ({ id, alias })),
      ...new Set([...told, ...sets.news(call.body.date)]),
    ];
    return { actions: { official: officialSets(call), user } };
  },

  "user-flashcards": (call) => {
    const changes = listOf<{ type: string; id: number; flag: number }>(call.body, "actions");
    const keyOf = ({ type, id }: { type: string; id: number }) => `${type} ${id}`;
    for (const { type, id, flag } of newChanges(call, "subscriptions", changes, keyOf))
      subscribe(call, id, type === "favorite" ? { favorite: flag } : { subscribed: Boolean(flag) });
    return { actions: call.ledger<Subscription>("subscriptions").news(call.body.date) };
  },
};
