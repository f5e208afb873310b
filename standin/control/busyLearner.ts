/*
 * Fills a user's account with sample progress for one language pair: words and answers, watched
 * and favorite items, sets, playlists and points. The steps share a `Learner` and write into the
 * ledgers of the server's state, which are chosen by user, pair and list name. Items are sorted by
 * level first, so the easiest ones get the progress and the same texts give the same selection.
 * Dates are counted back from the state's clock, so the data looks recent whenever it is made.
 */
import { type OwnSet, ownSetRecord } from "../actions/flashcards";
import type { Playlist } from "../actions/playlists";
import type { Fluency, VocabularyWord } from "../actions/vocabulary";
import type { ContentStatus } from "../actions/watching";
import { FIRST_OWN_SET } from "../content/ids";
import { loadPair } from "../content/load";
import { definitionIdsOf } from "../content/pairBuilder";
import type { Content } from "../content/types";
import { addPoints } from "../state/points";
import type { ServerState } from "../state/ServerState";
import { dayAfter } from "../state/streak";

/**
 * In seconds, like the times that `state.now()` returns.
 */
const DAY = 86400;

/** Progress in the first items: percentage of words begun, and percentage of these well known. */
const PROGRESS = [
  { learned: 100, strength: 100 },
  { learned: 100, strength: 60 },
  { learned: 40, strength: 70 },
];

/** Points of each day up to today. One day was missed, and today's goal isn't reached yet. */
const POINTS = [520, 640, 0, 500, 780, 560, 1200, 220];

interface Learner {
  state: ServerState;
  userId: number;
  pair: string;
}

/**
 * Takes from the front and rounds: 40 percent of 12 items is 4.8, so the first 5 are returned.
 */
const share = <Item>(items: Item[], percent: number) =>
  items.slice(0, Math.round((items.length * percent) / 100));

/**
 * Records one answered word or caption. A firm one is due in five days, any other has been due
 * since yesterday, so that there is something to review as well as something that can wait.
 */
function answer(learner: Learner, type: Fluency["entity_type"], id: number, isFirm: boolean): void {
  const { state, userId, pair } = learner;
  const now = state.now();
  state.ledger<Fluency>(userId, pair, "fluency").put(`${type} ${id}`, {
    entity_type: type,
    entity_id: id,
    l1_correct_quiz: isFirm ? 3 : 1,
    l1_incorrect_quiz: 0,
    l2_correct_quiz: isFirm ? 3 : 1,
    l2_incorrect_quiz: 1,
    EF: 3.5,
    interval: isFirm ? 8 : 2,
    iteration: isFirm ? 3 : 1,
    due: isFirm ? now + 5 * DAY : now - DAY,
    last_answer: now - 3 * DAY,
    understood: isFirm,
  });
}

function learnWords(learner: Learner, contents: Content[]): void {
  const { state, userId, pair } = learner;
  const words = state.ledger<VocabularyWord>(userId, pair, "vocab");
  for (const [index, { learned, strength }] of PROGRESS.entries()) {
    // A pair with fewer items than `PROGRESS` has entries gets an empty item here, for which the
    // loops below do nothing.
    const { id: content_id, captions } = contents[index] ?? { id: 0, captions: [] };
    // The ids come in the order in which the captions first use them, so the words begun are those
    // from the start of the item.
    const begun = share([...definitionIdsOf(captions, true)], learned);
    // The strength is a share of the words begun, not of all words. With 12 words in the third
    // item, 5 are begun and 70 percent of these, 3.5, is rounded to 4 firm ones.
    const firm = new Set(share(begun, strength));
    for (const [place, id] of begun.entries()) {
      // Adding `place` sets the dates one second apart, so sorting by date keeps the order of the
      // words.
      words.put(id, {
        content_id,
        caption_id: null,
        definition_id: id,
        date_added: state.now() - 10 * DAY + place,
        is_visible: 1,
        added_by_user: 0,
        // The learner already knew some of the words.
        is_already_known: place % 7 === 6 ? 1 : 0,
      });
      answer(learner, "word", id, firm.has(id));
    }
    // Captions are begun in the same proportion as words, but only those of the first item are
    // firm.
    for (const { id } of share(captions, learned)) answer(learner, "caption", id, index === 0);
  }
}

function keepContents({ state, userId, pair }: Learner, contents: Content[]): void {
  // The first id is dated one day ago and each further one a day earlier, so the list runs from
  // new to old.
  const put = (list: string, ids: number[]) => {
    for (const [place, id] of ids.entries())
      state.ledger(userId, pair, list).put(id, {
        content_id: id,
        action: "add",
        date: state.now() - (place + 1) * DAY,
      });
  };
  const ids = contents.map(({ id }) => id);
  // The two lists overlap on purpose of variety: the first item is only being learned, the fifth
  // is only a favorite, and those between are both.
  put("now-learning", ids.slice(0, 4));
  put("favorite", ids.slice(1, 5));
  const statuses = state.ledger<ContentStatus>(userId, pair, "statuses");
  for (const id of ids.slice(0, 3))
    statuses.put(id, {
      content_id: id,
      lesson_watch_status: 0,
      progress_count: 2,
      watch_status: 1,
    });
  state
    .ledger(userId, pair, "ratings")
    .put(`content ${ids[0]}`, { kind: "content", id: ids[0], rated: 5, comment: "Poor waiter!" });
}

function makeSets({ state, userId, pair }: Learner, wordIds: number[]): void {
  const date = state.now() - 6 * DAY;
  // One set has up to 12 words and the other none, so that an empty set can be seen, too.
  const sets = [
    { id: FIRST_OWN_SET, name: "Words for the kitchen", ids: wordIds.slice(0, 12) },
    { id: FIRST_OWN_SET + 1, name: "For later", ids: [] },
  ];
  for (const { id, name, ids } of sets) {
    const words = ids.map((definition_id) => ({ definition_id, date_added: date }));
    const set = ownSetRecord(id, { type: "add", name, date, words });
    state.ledger<OwnSet>(userId, pair, "sets").put(id, set);
    state.ledger(userId, pair, "set aliases").put(`sample ${id}`, id);
    // The learner's own sets also need a subscription entry, just as the other lists are kept in
    // ledgers of their own.
    state
      .ledger(userId, pair, "subscriptions")
      .put(id, { id, subscribed: true, last_action_date: date, favorite: 0 });
  }
}

function makePlaylists({ state, userId, pair }: Learner, contents: Content[]): void {
  const { sets } = loadPair(pair);
  // Items and flashcard sets are mixed, so the first playlist holds both types if the pair has
  // sets. The second takes just the first two entries.
  const all = [
    ...contents.map(({ id }) => ({ id, type: "content" })),
    ...sets.map(({ id }) => ({ id, type: "flashcard" })),
  ];
  const playlists = [
    { id: 1000, uuid: "5C0B7C52-7F4E-4E0B-9B7A-0D8D4C2F1A11", title: "On the train", items: all },
    {
      id: 2000,
      uuid: "A3D9E6F4-1B2C-4D5E-8F70-91A2B3C4D5E6",
      title: "Sunday",
      items: all.slice(0, 2),
    },
  ];
  const date = state.now() - 4 * DAY;
  // `items` is taken out of the playlist and written again with dates, one second apart to
  // preserve the order.
  for (const { items, ...playlist } of playlists)
    state.ledger<Playlist>(userId, pair, "playlists").put(playlist.uuid, {
      ...playlist,
      created_at: date,
      isDeleted: false,
      items: items.map((item, place) => ({ ...item, added_at: date + place })),
    });
}

/** The date in this machine's time zone. The app runs here, too, so it has the same date. */
function localDate(seconds: number): string {
  // The offset is positive west of Greenwich. Subtracting it makes `toISOString`, which writes
  // UTC, show the local date: two hours east, 23:30 UTC on 1 May is shifted to 01:30 on 2 May.
  const minutesWest = new Date(seconds * 1000).getTimezoneOffset();
  return new Date((seconds - minutesWest * 60) * 1000).toISOString().slice(0, 10);
}

/** Gives the learner something in every list, and words in every state of learning. */
export function fillBusyLearner(state: ServerState, userId: number, pair: string): void {
  const learner = { state, userId, pair };
  // The id decides between items of the same level. `toSorted` leaves the order in the loaded pair
  // unchanged.
  const contents = loadPair(pair).contents.toSorted((a, b) => a.level - b.level || a.id - b.id);
  learnWords(learner, contents);
  keepContents(learner, contents);
  // These are the words of the easiest item, which `learnWords` has begun in full.
  makeSets(learner, [...definitionIdsOf(contents[0]?.captions ?? [], true)]);
  makePlaylists(learner, contents);
  const today = localDate(state.now());
  // With eight entries the offsets run from -7 to 0, so the last one is today and the day without
  // points was five days ago.
  for (const [index, points] of POINTS.entries())
    addPoints(state, userId, dayAfter(today, index + 1 - POINTS.length), points);
}
