/*
 * Keeps a learner's daily points and bought freezes in two ledgers, and works out the total from
 * them at each call.
 */
import type { ServerState } from "./ServerState";

interface Day {
  date: string;
  points: number;
}

interface Freeze {
  date: string;
  cost: number;
}

/** All languages of a learner share the same points. */
const daysOf = (state: ServerState, userId: number) => state.ledger<Day>(userId, "", "points");
const freezesOf = (state: ServerState, userId: number) =>
  state.ledger<Freeze>(userId, "", "freezes");

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

export const pointsByDay = (state: ServerState, userId: number): Map<string, number> =>
  new Map(
    daysOf(state, userId)
      .all()
      .map(({ date, points }) => [date, points]),
  );

export const freezes = (state: ServerState, userId: number): Freeze[] =>
  freezesOf(state, userId).all();

/**
 * Freezes are paid for out of the total: 600 points and a freeze that cost 200 leave 400, while
 * pointsByDay still shows 600.
 */
export const totalPoints = (state: ServerState, userId: number): number =>
  sum([...pointsByDay(state, userId).values()]) -
  sum(freezes(state, userId).map(({ cost }) => cost));

export function addPoints(state: ServerState, userId: number, date: string, points: number): void {
  const days = daysOf(state, userId);
  // The new row replaces the day's old one, so the earlier points are added first: 20, then 30,
  // gives 50.
  days.put(date, { date, points: points + (days.get(date)?.points ?? 0) });
}

export const buyFreeze = (state: ServerState, userId: number, freeze: Freeze): void =>
  freezesOf(state, userId).put(freeze.date, freeze);
