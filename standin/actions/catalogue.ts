/*
 * Answers requests about published content in the language pair of the call: captions, contents,
 * courses, topics, rates and recommendations. The data comes from `loadPair`, is filtered or
 * sorted without being changed, and is turned into records for the reply. Nothing is stored for
 * the learner here.
 */
import { inLanguageOf, TOPICS } from "../content/genres";
import { loadPair } from "../content/load";
import type { Content } from "../content/types";
import { settingsOf } from "../endpoints/userData";
import { contentRecord, courseRecord } from "../records/catalogue";
import { captionRecord } from "../records/sentences";
import { listOf } from "../requests/fields";
import { editedSince } from "../state/editions";
import type { Actions, LearnerCall } from "./Action";

/**
 * Gives an object from id to rate, such as `{ "7": 0.9 }`.
 */
const ratesOf = <Item extends { id: number }>(items: Item[], rate: (item: Item) => number) =>
  Object.fromEntries(items.map((item) => [item.id, rate(item)]));

/**
 * Each event gets an action that does nothing. Its undefined result is still sent as a success, so
 * the app doesn't see an error.
 */
const everyEvent = Object.fromEntries(
  [
    "content-detail-screen-viewed",
    "course-viewed",
    "explore-viewed",
    "my-content-viewed",
    "content-thumbnail-viewed",
    "content-portion-consumed",
    "content-100-learned",
    "content-20-seconds-consumed",
    "content-engagement-started",
    "content-engaged",
  ].map((name) => [`event/${name}`, () => {}]),
);

function captionsWith({ pair, body }: LearnerCall) {
  // Ids may come as numbers or as strings, so "12" and 12 count as one. The result follows the
  // order of the catalogue, not of the request, and unknown ids are left out without an error.
  const ids = new Set(listOf<number | string>(body, "ids").map(Number));
  return loadPair(pair).contents.flatMap((content) =>
    content.captions
      .filter(({ id }) => ids.has(id))
      .map((caption) => captionRecord(content, caption)),
  );
}

/** Actions for the published content. Events are accepted, but not stored. */
export const catalogueActions: Actions = {
  "get-captions-by-ids": (call) => ({ success: true, captions: captionsWith(call) }),

  "get-contents-full-data": ({ pair, body, state }) => {
    const ids = new Set(listOf<number | string>(body, "ids").map(Number));
    const contents = loadPair(pair).contents.filter(({ id }) => ids.has(id));
    return { data: contents.map((content) => contentRecord(content, state.now())) };
  },

  "course-list": ({ pair, body, state }) => {
    const content = loadPair(pair);
    // `changed` selects the courses to send in full, while `removed` is passed on as it is. Both
    // depend on the date that the app sends as "browse-date".
    const { changed, removed } = editedSince(state, pair, "course", body["browse-date"]);
    const add = content.courses
      .filter(({ id }) => changed.has(id))
      .map((course) => courseRecord(content, course, state.now()));
    return { actions: { courses: { add, remove: removed } } };
  },

  "get-content-re-engagement-rate": ({ pair }) => {
    const { contents, sets } = loadPair(pair);
    // Ratings are divided by 5, so an average of 4.5 gives 0.9. Sets are rated by subscribers:
    // 2,500 give 0.25.
    return {
      data: {
        content: ratesOf(contents, ({ rating }) => rating.average / 5),
        flashcard: ratesOf(sets, ({ subscribers }) => subscribers / 10_000),
      },
    };
  },

  "get-topics": ({ pair }) => ({ data: inLanguageOf(loadPair(pair).locale, TOPICS) }),

  "get-recommended-content": ({ pair, body, account }) => {
    const level = Number(settingsOf(account).language_level);
    const distance = (content: Content) => Math.abs(content.level - level);
    // The nearest levels come first, above or below alike: for level 3, contents of the levels 5,
    // 3 and 2 come out as 3, 2, 5. Equal distances keep the order of the catalogue. `toSorted`
    // makes a copy, so the loaded list isn't reordered for other requests.
    const contents = loadPair(pair).contents.toSorted((a, b) => distance(a) - distance(b));
    // Eight ids unless the request sets a limit; fewer if the catalogue has fewer.
    return { data: contents.slice(0, Number(body.limit ?? 8)).map(({ id }) => id) };
  },

  "get-recombee-scenarios": () => ({ data: { explore: "Items-to-User" } }),

  // Empty lists tell the app that there is nothing to add or remove.
  assignments: () => ({ actions: { add: [], remove: [] } }),

  "school-progress": () => {},

  ...everyEvent,
};
