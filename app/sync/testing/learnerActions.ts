import type { Chance } from "./Chance";
import type { Diary } from "./Diary";
import type { SimulatedLearner } from "./SimulatedLearner";

export type LearnerAction = (
  learner: SimulatedLearner,
  chance: Chance,
  diary: Diary,
) => Promise<unknown>;

/** Few, so that both devices meet at the same things. */
const WORDS = [1, 2, 3, 4, 5];
const CAPTIONS = [101, 102, 103];

/** What learners do. Each notes in the diary what must reach the server. */
export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  "add a word": ({ program }, chance, diary) => {
    const id = chance.pick(WORDS);
    return diary.change("word", id, "visible", () =>
      new program.VocabSaver().addDefinitionToVocab(id, program.User.getCurrent().id),
    );
  },

  "hide a word": ({ program }, chance, diary) => {
    const id = chance.pick(WORDS);
    return diary.change("word", id, "hidden", () =>
      new program.VocabSaver().hideDefinitionFromVocab(id, program.User.getCurrent().id),
    );
  },

  "answer a question": async ({ program, device }, chance, diary) => {
    const isCaption = chance.happens(0.4);
    const id = chance.pick(isCaption ? CAPTIONS : WORDS);
    const answers = chance.below(1000);
    const last_answer = Math.floor(device.now() / 1000);
    const { inserter, remover } = await program.DatabaseToolsFactory.getAllTools();
    const row = {
      ...{ id: null, l1_correct: 0, l1_incorrect: 0, l2_correct: answers, l2_incorrect: 0 },
      ...{ due: last_answer + 86400, ef: 2.5, interval: 1, iteration: 1, last_answer },
      ...{ captionId: isCaption ? id : null, definitionId: isCaption ? null : id },
      already_known: 0,
    };
    await diary.change(isCaption ? "caption" : "answer", id, String(answers), () =>
      new program.FluencySaver(inserter, remover).save([row]),
    );
  },

  "earn points": ({ program }, chance, diary) => {
    const points = 1 + chance.below(50);
    return diary.earn(points, () => new program.DailyPointsSaver().save([points]));
  },
};
