import type { World } from "./World";

interface Day {
  date: string;
  points: number;
}

interface Freeze {
  date: string;
  cost: number;
}

/** All languages of a learner share the same points. */
const daysOf = (world: World, userId: number) => world.ledger<Day>(userId, "", "points");
const freezesOf = (world: World, userId: number) => world.ledger<Freeze>(userId, "", "freezes");

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

export const pointsByDay = (world: World, userId: number): Map<string, number> =>
  new Map(
    daysOf(world, userId)
      .all()
      .map(({ date, points }) => [date, points]),
  );

export const freezes = (world: World, userId: number): Freeze[] => freezesOf(world, userId).all();

export const totalPoints = (world: World, userId: number): number =>
  sum([...pointsByDay(world, userId).values()]) -
  sum(freezes(world, userId).map(({ cost }) => cost));

export function addPoints(world: World, userId: number, date: string, points: number): void {
  const days = daysOf(world, userId);
  days.put(date, { date, points: points + (days.get(date)?.points ?? 0) });
}

export const buyFreeze = (world: World, userId: number, freeze: Freeze): void =>
  freezesOf(world, userId).put(freeze.date, freeze);
