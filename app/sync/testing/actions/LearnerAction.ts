import type { Chance } from "../Chance";
import type { Diary } from "../Diary";
import type { SimulatedLearner } from "../SimulatedLearner";

/** Notes in the diary what must reach the server. */
export type LearnerAction = (
  learner: SimulatedLearner,
  chance: Chance,
  diary: Diary,
) => Promise<unknown>;

/** Few, so that both devices meet at the same things. */
const WORDS_COUNT = 3;
export const CONTENTS = [1, 2];

/** Nobody else has it, nor the learner in another language: wherever else it turns up, it is a fault. */
export const ownWord = ({ program }: SimulatedLearner, place = 0): number => {
  const { LanguageFactory, User } = program;
  const { code } = LanguageFactory.getCurrent();
  const language = LanguageFactory.getConfigList().findIndex((entry) => entry.code === code);
  return User.getCurrent().id * 1000 + language * 10 + place;
};

export const ownWords = (learner: SimulatedLearner): number[] =>
  Array.from({ length: WORDS_COUNT }, (_, place) => ownWord(learner, place));

export const anyWord = (learner: SimulatedLearner, chance: Chance) =>
  chance.pick(ownWords(learner));

/** Tells each change from all others. */
export const anyNumber = (chance: Chance) => 1 + chance.below(1_000_000_000);

/** As the diary and the comparison name it: "es-en word 3". */
export const thing = ({ program }: SimulatedLearner, kind: string, id: number | string) =>
  `${program.LanguageFactory.getCurrent().code} ${kind} ${id}`;

/** What is there is read and changed in one go: an answer that comes in between may renumber it. */
export const inOneGo = (actions: Record<string, LearnerAction>): Record<string, LearnerAction> =>
  Object.fromEntries(
    Object.entries(actions).map(([name, action]) => [
      name,
      (learner, ...rest) => learner.program.inTransaction(() => action(learner, ...rest)),
    ]),
  );
