import type { ExpectedState } from "../ExpectedState";
import type { SeededRandom } from "../SeededRandom";
import type { SimulatedLearner } from "../SimulatedLearner";

/** Does something on a device, and records in `expected` what must reach the server. */
export type LearnerAction = (
  learner: SimulatedLearner,
  random: SeededRandom,
  expected: ExpectedState,
) => Promise<unknown>;

/** There are only a few words and items, so that both devices often change the same ones. */
const WORDS_COUNT = 3;
export const CONTENTS = [1, 2];

/**
 * Returns the ID of a word that only this learner uses, and only in the current language. If it
 * appears elsewhere, that is an error.
 */
export const ownWord = ({ app }: SimulatedLearner, place = 0): number => {
  const { LanguageFactory, User } = app;
  const { code } = LanguageFactory.getCurrent();
  const language = LanguageFactory.getConfigList().findIndex((entry) => entry.code === code);
  return User.getCurrent().id * 1000 + language * 10 + place;
};

export const ownWords = (learner: SimulatedLearner): number[] =>
  Array.from({ length: WORDS_COUNT }, (_, place) => ownWord(learner, place));

export const anyWord = (learner: SimulatedLearner, random: SeededRandom) =>
  random.pick(ownWords(learner));

/** A random number that makes a change distinguishable from all others. */
export const anyNumber = (random: SeededRandom) => 1 + random.below(1_000_000_000);

/**
 * Returns the name of a piece of data in the expected state and in comparisons, such as "es-en word
 * 3".
 */
export const thing = ({ app }: SimulatedLearner, kind: string, id: number | string) =>
  `${app.LanguageFactory.getCurrent().code} ${kind} ${id}`;

/**
 * Runs each action in a transaction, because a response that is saved between reading and writing
 * may change IDs.
 */
export const inOneGo = (actions: Record<string, LearnerAction>): Record<string, LearnerAction> =>
  Object.fromEntries(
    Object.entries(actions).map(([name, action]) => [
      name,
      (learner, ...rest) => learner.app.inTransaction(() => action(learner, ...rest)),
    ]),
  );
