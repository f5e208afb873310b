import { SRSCalculator } from "@/database/review/SRSCalculator";
import { SettingsFactory } from "@/preferences/SettingsFactory";

const RIGHT = ["l1_correct_quiz", "l2_correct_quiz"] as const;
const WRONG = ["l1_incorrect_quiz", "l2_incorrect_quiz"] as const;
const COUNTERS = [...RIGHT, ...WRONG];
type Counter = (typeof COUNTERS)[number];

/** How well the learner knows a word or caption, with the server's names for the fields. */
export type Standing = Partial<
  Record<Counter | "EF" | "due" | "interval" | "iteration" | "last_answer", number | null>
>;

export const wasAnswered = (standing: Standing): boolean => COUNTERS.some((name) => standing[name]);

const isSame = (one: Standing | null, other: Standing): boolean =>
  one !== null &&
  [...COUNTERS, "last_answer" as const].every((name) => (one[name] ?? 0) === (other[name] ?? 0));

function answerAgain(standing: Standing, before: Standing | null, after: Standing): Standing {
  const added = (name: Counter) => (after[name] ?? 0) - (before?.[name] ?? 0);
  const count = (name: Counter) => [name, (standing[name] ?? 0) + added(name)];
  const answered = after.last_answer ?? 0;
  const last_answer = Math.max(standing.last_answer ?? 0, answered);
  // Nothing was answered: the item was only marked as known.
  if (!COUNTERS.some(added)) return { ...standing, last_answer };
  const { EF, due = null, interval, iteration } = standing;
  const isCorrect = RIGHT.some((name) => added(name) > 0);
  const settings = SettingsFactory.srsSettings().getSettings();
  const calculator = new SRSCalculator(settings, () => answered);
  const { ef, ...next } = calculator.calculate({ ef: EF, due, interval, iteration }, isCorrect);
  return {
    ...next,
    EF: ef,
    ...Object.fromEntries(COUNTERS.map(count)),
    last_answer,
  };
}

/**
 * Adds unsent answers to the server's state of an item. `standings` are the item's states on this
 * device, from before the first unsent answer until now. If one of them equals the server's state,
 * the server already has the answers that led to it.
 *
 * Returns the server's state, then the state after each answer that the server doesn't have yet.
 */
export function answersOnTop(told: Standing, standings: readonly (Standing | null)[]): Standing[] {
  const heard = standings.findLastIndex((standing) => isSame(standing, told));
  if (heard >= 0) return standings.slice(heard).map((standing) => standing ?? {});
  let last = told;
  return standings.map((after, index) => {
    if (index > 0 && after) last = answerAgain(last, standings[index - 1] ?? null, after);
    return last;
  });
}
