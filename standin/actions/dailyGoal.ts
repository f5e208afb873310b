/*
 * Keeps the daily goal, the streak and the week's calendar. Points arrive with a request, are
 * stored by day, and each day is then compared with the goal that applied on it. Earlier goals are
 * kept in a ledger of their own, so that a new goal doesn't alter past days. What counts as today
 * depends on the time zone of the device, which is remembered on the account.
 */
import { serverSettings, settingsOf } from "../endpoints/userData";
import { listOf } from "../requests/fields";
import { HttpError } from "../requests/responses";
import { addPoints, buyFreeze, freezes, pointsByDay, totalPoints } from "../state/points";
import { dayAfter, streakOf } from "../state/streak";
import type { Actions, LearnerCall } from "./Action";
import type { Fluency, VocabularyWord } from "./vocabulary";

interface EarnedPoints {
  points: number;
  date: string;
  /** Identifies the points, so that they only count once if the device sends them twice. */
  key?: string;
}

const NAMES = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

const goalOf = ({ account }: LearnerCall) => Number(settingsOf(account).daily_goal);

/** Today's date in the time zone that the learner's device has last sent, or else in UTC. */
function todayOf({ state, account, body }: LearnerCall): string {
  // Reading the date also stores the offset, so a later request without a time zone uses the last
  // one.
  account.minutesEast = Number(body["client-time-zone"] ?? account.minutesEast ?? 0);
  // `toISOString` prints UTC, so the clock is shifted first. At 23:30 UTC with 60 minutes east,
  // 3,600 seconds are added and the date is already that of the next day.
  return new Date((state.now() + account.minutesEast * 60) * 1000).toISOString().slice(0, 10);
}

interface EarlierGoal {
  /** The first day on which this goal no longer applies. */
  until: string;
  points: number;
}

const earlierGoals = ({ sharedLedger }: LearnerCall) => sharedLedger<EarlierGoal>("earlier goals");

/**
 * Takes the first stored goal whose end lies after the date, or else the current one. With 500
 * until the 3rd, the 2nd is measured against 500, but the 3rd itself is not. Dates written as
 * year, month and day compare correctly as text.
 */
const goalOn = (call: LearnerCall, date: string): number =>
  earlierGoals(call)
    .all()
    .find(({ until }) => date < until)?.points ?? goalOf(call);

/**
 * Stores the current goal before it changes, so that completed days stay completed. The new goal
 * applies from today, or from tomorrow if today is already completed.
 */
export function keepCompletedDays(call: LearnerCall): void {
  const goals = earlierGoals(call);
  const today = todayOf(call);
  const earned = pointsByDay(call.state, call.account.id).get(today) ?? 0;
  // With a goal of 500 and 600 points today, the old goal lasts until tomorrow and today stays
  // completed. With 400 points it ends today, and the new goal already counts.
  const until = earned >= goalOn(call, today) ? dayAfter(today) : today;
  // The first entry for a day stays. If the goal goes from 500 to 1000 and then to 2000 on one day
  // without points, the days before keep 500; the 1000 never applied to them.
  if (!goals.get(until)) goals.put(until, { until, points: goalOf(call) });
}

/**
 * Undefined if there are no points yet; the callers then use today.
 */
const firstDayOf = (points: Map<string, number>) => [...points.keys()].sort()[0];

function streak(call: LearnerCall) {
  const { state, account } = call;
  const today = todayOf(call);
  const points = pointsByDay(state, account.id);
  // Each day is compared with its own goal, not with today's.
  const reached = [...points]
    .filter(([date, earned]) => earned >= goalOn(call, date))
    .map(([date]) => date);
  return streakOf({
    reached: new Set(reached),
    freezes: new Set(freezes(state, account.id).map(({ date }) => date)),
    first: firstDayOf(points) ?? today,
    today,
  });
}

/** The current week, from Monday to Sunday. */
function calendar(call: LearnerCall) {
  const today = todayOf(call);
  const points = pointsByDay(call.state, call.account.id);
  const first = firstDayOf(points) ?? today;
  // `getUTCDay` counts from Sunday as 0. Wednesday, 3, gives 9 % 7 = 2 days back; Sunday gives 6,
  // so it closes the week instead of opening a new one.
  const monday = dayAfter(today, -((new Date(today).getUTCDay() + 6) % 7));
  return [0, 1, 2, 3, 4, 5, 6].map((days) => {
    const date = dayAfter(monday, days);
    const earned = points.get(date) ?? 0;
    // The order decides: a reached goal makes even today "completed", and a day with too few
    // points is "active", not "missed". Days before the learner's first points are "empty", since
    // nothing could be missed then.
    const status = () => {
      if (earned >= goalOn(call, date)) return "completed";
      if (date === today) return "current";
      if (earned > 0) return "active";
      return date > first && date < today ? "missed" : "empty";
    };
    const name = NAMES[new Date(date).getUTCDay()];
    return { date, isCurrent: date === today, name, status: status() };
  });
}

/** Adds the points in a request, except those that were sent before with the same key. */
function takePoints({ body, state, account, sharedLedger }: LearnerCall): void {
  const taken = sharedLedger<true>("taken points");
  for (const { date, key, points } of listOf<EarnedPoints>(body, "points")) {
    // Points without a key are added every time. A key is noted as soon as it is seen, so a
    // repetition within the same request is left out too.
    if (key && taken.get(key)) continue;
    if (key) taken.put(key, true);
    addPoints(state, account.id, date, points);
  }
}

export const dailyGoalActions: Actions = {
  "user-daily-goal": (call) => {
    const { state, account } = call;
    // Comes first, so that the streak, the total and the calendar below include the points just
    // sent.
    takePoints(call);
    const { days, isFrozen } = streak(call);
    return {
      data: {
        total_points: totalPoints(state, account.id),
        streakDaysCount: days,
        freeze_already_bought: isFrozen,
        points: pointsByDay(state, account.id).get(todayOf(call)) ?? 0,
        calendar: calendar(call),
      },
    };
  },

  "user-achievements": (call) => {
    const answered = call.ledger<Fluency>("fluency").all();
    const vocabulary = call.ledger<VocabularyWord>("vocab").all();
    const known = vocabulary.filter((word) => word.is_already_known).length;
    // One correct answer in either of the two directions is enough.
    const isLearned = (row: Fluency) => row.l1_correct_quiz > 0 || row.l2_correct_quiz > 0;
    const countOf = (type: string) =>
      answered.filter((row) => row.entity_type === type && isLearned(row)).length;
    // Learned captions and words come from quiz answers; those the learner marked as known are
    // added from their own ledgers.
    const captions = countOf("caption") + call.ledger("known captions").all().length;
    return {
      data: {
        bestStreak: { daysCount: streak(call).best },
        learned: { captions, words: countOf("word") + known },
      },
    };
  },

  "user-streak-freeze-buy": (call) => {
    const { state, account } = call;
    const cost = serverSettings.daily_goal_vars.streak_freeze_cost;
    // Refused if today's streak is already frozen or the points fall short of the cost. Having
    // exactly the cost is enough.
    if (streak(call).isFrozen || totalPoints(state, account.id) < cost)
      throw new HttpError(400, "freeze-refused", "Not enough points or already activated.");
    buyFreeze(state, account.id, { date: todayOf(call), cost });
  },
};
