import type { World } from "./World";

interface Day {
  date: string;
  points: number;
}

/** Points belong to the learner, whatever the language. */
const daysOf = (world: World, userId: number) => world.ledger<Day>(userId, "", "points");
const purchasesOf = (world: World, userId: number) => world.ledger<number>(userId, "", "purchases");

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

export const pointsOn = (world: World, userId: number, date: string): number =>
  daysOf(world, userId).get(date)?.points ?? 0;

export const totalPoints = (world: World, userId: number): number =>
  sum(
    daysOf(world, userId)
      .all()
      .map(({ points }) => points),
  ) - sum(purchasesOf(world, userId).all());

export function addPoints(world: World, userId: number, date: string, points: number): void {
  const days = daysOf(world, userId);
  days.put(date, { date, points: points + (days.get(date)?.points ?? 0) });
}

export function spendPoints(world: World, userId: number, points: number): void {
  const purchases = purchasesOf(world, userId);
  purchases.put(purchases.all().length, points);
}
