import { loadPair } from "../content/load";
import type { Fields } from "../requests/Call";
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

/** The learner's rating among those of all others. */
function ratingRecord({ pair }: LearnerCall, { kind, id, rated, comment }: Rating) {
  const content = loadPair(pair).contents.find((one) => kind === "content" && one.id === id);
  const { average, count } = content?.rating ?? { average: 0, count: 0 };
  const avg = Math.round(((average * count + rated) / (count + 1)) * 10) / 10;
  return { id, rated, comment, count: count + 1, avg };
}

export const watchingActions: Actions = {
  "content-status": ({ ledger, body }) => {
    const statuses = ledger<ContentStatus>("statuses");
    for (const { in_progress: _, ...status } of listOf<ContentStatus & Fields>(body, "actions"))
      statuses.put(status.content_id, status);
    return { actions: statuses.news(body.date) };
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
      // Also what this device said itself: it may not have heard the answer.
      const all = call.world.ledger<Rating>(call.account.id, call.pair, "ratings", -1);
      const news = all.news(body.date).map((rating) => [rating.kind, rating] as const);
      const kinds = [...new Set(news.map(([kind]) => kind))].map((kind) => [
        kind,
        news.filter(([other]) => other === kind).map(([, rating]) => ratingRecord(call, rating)),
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
