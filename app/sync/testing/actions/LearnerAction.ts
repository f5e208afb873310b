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
export const DEFINITIONS = [1, 2, 3];
export const CONTENTS = [1, 2];

/** Tells each change from all others. */
export const anyNumber = (chance: Chance) => 1 + chance.below(1_000_000_000);

/** As the diary and the comparison name it: "es-en word 3". */
export const thing = ({ program }: SimulatedLearner, kind: string, id: number | string) =>
  `${program.LanguageFactory.getCurrent().code} ${kind} ${id}`;
