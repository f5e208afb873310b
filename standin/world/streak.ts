const DAY_MS = 86_400_000;

export const dayAfter = (date: string, days = 1): string =>
  new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10);

export interface StreakFacts {
  /** Days on which the goal was reached. */
  reached: Set<string>;
  /** Days on which a freeze was bought. */
  freezes: Set<string>;
  first: string;
  today: string;
}

/** Walks through the learner's days: a freeze saves the streak on one day without the goal. */
export function streakOf({ reached, freezes, first, today }: StreakFacts) {
  let days = 0;
  let best = 0;
  let isFrozen = false;
  for (let date = first; date <= today; date = dayAfter(date)) {
    if (reached.has(date)) days += 1;
    else if (date === today) break;
    else if (isFrozen) isFrozen = false;
    else days = 0;
    best = Math.max(best, days);
    if (freezes.has(date)) isFrozen = true;
  }
  return { days, best, isFrozen: isFrozen || freezes.has(today) };
}
