import { loadPair } from "../content/load";
import { listOf, numberOf, textOf } from "../requests/fields";
import type { Actions, LearnerCall } from "./Action";

export interface ContentStatus {
  content_id: number;
  lesson_watch_status: number;
  progress_count: number;
  watch_status: number;
}

interface Rating {
  kind: string;
  id: number;
  rated: number;
  comment: string;
}

/** The learner's rating of an item, with the average and number of everybody's ratings. */
function ratingRecord({ pair }: LearnerCall, { kind, id, rated, comment }: Rating) {
  const content = loadPair(pair).contents.find((one) => kind === "content" && one.id === id);
  const { average, count } = content?.rating ?? { average: 0, count: 0 };
  if (rated === 0) return { id, rated, comment, count, avg: average };
  const avg = Math.round(((average * count + rated) / (count + 1)) * 10) / 10;
  return { id, rated, comment, count: count + 1, avg };
}

/**
 * The learner's ratings since the device's last request. Its first request (`date` 0) also gets the
 * items that only other learners have rated.
 */
function ratingsSince({ account, body, pair, state }: LearnerCall): Rating[] {
  // Includes the ratings from this device, which may have missed the response to them.
  const own = state.ledger<Rating>(account.id, pair, "ratings", -1).news(body.date);
  if (Number(body.date)) return own;
  const rated = new Set(own.flatMap(({ kind, id }) => (kind === "content" ? [id] : [])));
  const others = loadPair(pair).contents.filter(({ id }) => !rated.has(id));
  return [...own, ...others.map(({ id }) => ({ kind: "content", id, rated: 0, comment: "" }))];
}

/** Merges two states of an item: once watched on any device, it stays watched. */
const watchedMost = (status: ContentStatus, known = status): ContentStatus => ({
  content_id: status.content_id,
  lesson_watch_status: Math.max(status.lesson_watch_status, known.lesson_watch_status),
  progress_count: Math.max(status.progress_count, known.progress_count),
  watch_status: Math.max(status.watch_status, known.watch_status),
});

export const watchingActions: Actions = {
  "content-status": ({ ledger, body }) => {
    const statuses = ledger<ContentStatus>("statuses");
    const told = listOf<ContentStatus>(body, "actions").map((status) => {
      const watched = watchedMost(status, statuses.get(status.content_id));
      statuses.put(status.content_id, watched);
      return watched;
    });
    return { actions: [...new Set([...told, ...statuses.news(body.date)])] };
  },

  "content-views-count": ({ pair, ledger }) => {
    const watched = ledger<ContentStatus>("statuses");
    const views = loadPair(pair).contents.map((content) => [
      content.id,
      content.views + (watched.get(content.id)?.progress_count ?? 0),
    ]);
    return { data: Object.fromEntries(views) };
  },

  "rate-content": (call) => {
    const { body } = call;
    const ratings = call.ledger<Rating>("ratings");
    if (body.id === undefined) {
      const news = ratingsSince(call);
      const kinds = [...new Set(news.map(({ kind }) => kind))].map((kind) => [
        kind,
        news.filter((rating) => rating.kind === kind).map((rating) => ratingRecord(call, rating)),
      ]);
      return { data: Object.fromEntries(kinds) };
    }
    const type = textOf(body, "type");
    const rating = {
      kind: type === "video" || type === "audio" ? "content" : type,
      id: numberOf(body, "id"),
      rated: numberOf(body, "rating"),
      comment: String(body.comment ?? ""),
    };
    ratings.put(`${rating.kind} ${rating.id}`, rating);
    return { data: { [rating.kind]: [ratingRecord(call, rating)] } };
  },
};
