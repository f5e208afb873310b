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

/**
 * Counts the days of the current and the best streak. A freeze saves the streak on the first day,
 * counted from its purchase, on which the goal isn't reached. It isn't used up while there is no
 * streak.
 */
export function streakOf({ reached, freezes, first, today }: StreakFacts) {
  let days = 0;
  let best = 0;
  let isFrozen = false;
  for (let date = first; date <= today; date = dayAfter(date)) {
    if (freezes.has(date)) isFrozen = true;
    if (reached.has(date)) days += 1;
    else if (date === today) break;
    else if (isFrozen && days > 0) isFrozen = false;
    else days = 0;
    best = Math.max(best, days);
  }
  return { days, best, isFrozen };
}
