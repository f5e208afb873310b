/*
 * Each action draws its values from `chance` and makes an edit through the app's own classes.
 * Edits run as callbacks of the diary, which also receives the name of the changed thing and the
 * state expected for it, or the points earned. Changing the language notes nothing, but decides
 * under which language later edits are named.
 */
import type { Chance } from "./Chance";
import type { Diary } from "./Diary";
import type { SimulatedLearner } from "./SimulatedLearner";
import { SimulatedWorld } from "./SimulatedWorld";

export type LearnerAction = (
  learner: SimulatedLearner,
  chance: Chance,
  diary: Diary,
) => Promise<unknown>;

/** Few, so that both devices meet at the same things. */
const WORDS = [1, 2, 3, 4, 5];
const CAPTIONS = [101, 102, 103];

/** Tells each change from all others. */
const anyNumber = (chance: Chance) => 1 + chance.below(1_000_000);

/**
 * Gives names such as "es-en word 3". The language is read at the moment of the call, so the name
 * must be built while the edit's language is still current.
 */
const thing = ({ program }: SimulatedLearner, kind: string, id: number) =>
  `${program.LanguageFactory.getCurrent().code} ${kind} ${id}`;

/** What learners do. Each notes in the diary what must reach the server. */
export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  "adds a word": (learner, chance, diary) => {
    const { User, VocabSaver } = learner.program;
    const [id, contentId] = [chance.pick(WORDS), anyNumber(chance)];
    // The state is visibility, then content: 1 from 42 means visible, added from content 42.
    // Hiding notes 0 instead.
    return diary.change(thing(learner, "word", id), `1 from ${contentId}`, () =>
      new VocabSaver().addDefinitionToVocab(id, User.getCurrent().id, undefined, contentId),
    );
  },

  "hides a word": (learner, chance, diary) => {
    const { User, VocabSaver } = learner.program;
    const [id, contentId] = [chance.pick(WORDS), anyNumber(chance)];
    return diary.change(thing(learner, "word", id), `0 from ${contentId}`, () =>
      new VocabSaver().hideDefinitionFromVocab(id, User.getCurrent().id, contentId),
    );
  },

  "answers a question": async (learner, chance, diary) => {
    const isCaption = chance.happens(0.4);
    const id = chance.pick(isCaption ? CAPTIONS : WORDS);
    const answers = anyNumber(chance);
    // The device's clock gives milliseconds, but the row needs whole seconds: 1700000000500
    // becomes 1700000000, and `due` is one day later, 1700086400.
    const last_answer = Math.floor(learner.device.now() / 1000);
    const { inserter, remover } = await learner.program.DatabaseToolsFactory.getAllTools();
    // Exactly one of `captionId` and `definitionId` is set, matching the list from which `id` was
    // picked.
    const row = {
      ...{ id: null, l1_correct: 0, l1_incorrect: 0, l2_correct: answers, l2_incorrect: 0 },
      ...{ due: last_answer + 86400, ef: 2.5, interval: 1, iteration: 1, last_answer },
      ...{ captionId: isCaption ? id : null, definitionId: isCaption ? null : id },
      already_known: 0,
    };
    await diary.change(thing(learner, isCaption ? "caption" : "answer", id), String(answers), () =>
      new learner.program.FluencySaver(inserter, remover).save([row]),
    );
  },

  "earns points": ({ program }, chance, diary) => {
    const points = 1 + chance.below(50);
    return diary.earn(points, () => new program.DailyPointsSaver().save([points]));
  },

  "changes the language": async (learner, chance) => {
    // Without the abort, the change of language can meet a sync that is still running.
    if (chance.happens(0.5)) learner.program.SynchronizeManager.getInstance().abort();
    await learner.enterLanguage(chance.pick(SimulatedWorld.PAIRS));
  },
};
