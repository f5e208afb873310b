import { loadPair } from "../content/load";
import { contentRecord } from "../records/catalogue";
import type { Fields } from "../requests/Call";
import { listOf } from "../requests/fields";
import { editedSince } from "../state/editions";
import type { Actions, LearnerCall } from "./Action";
import { newChanges } from "./newChanges";

interface ListChange {
  type: string;
  id: number;
  flag: number;
  date: number;
}

/** The learner's lists of videos and audio. */
const LISTS = ["favorite", "now-learning"];

function browse({ pair, body, state }: LearnerCall) {
  const { changed, removed } = editedSince(state, pair, "content", body["browse-date"]);
  const contents = loadPair(pair).contents.filter(({ id }) => changed.has(id));
  return [
    ...contents.map((content) => contentRecord(content, state.now())),
    ...removed.map((content_id) => ({ content_id, action: "remove", topics: "", captions: [] })),
  ];
}

export const listActions: Actions = {
  "content-lists": (call) => {
    const changes = listOf<ListChange>(call.body, "actions").filter(({ type }) =>
      LISTS.includes(type),
    );
    const keyOf = ({ type, id }: ListChange) => `${type} ${id}`;
    for (const { type, id, flag, date } of newChanges(call, "lists", changes, keyOf)) {
      const action = Number(flag) ? "add" : "remove";
      call.ledger<Fields>(type).put(id, { content_id: id, action, date });
    }
    const lists = LISTS.map((list) => [list, call.ledger<Fields>(list).news(call.body.date)]);
    return {
      success: true,
      actions: {
        browse: browse(call),
        ...Object.fromEntries(lists),
        unloved: [],
        "yt-mobile-unavailable": [],
      },
    };
  },
};
