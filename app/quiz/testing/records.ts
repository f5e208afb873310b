import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { QuizSettingsData } from "@/preferences/QuizSettings";

/** A word that quizzes can ask for. */
export const word = (id: number, changes: Partial<DefinitionType> = {}): DefinitionType => ({
  id,
  pinyin: null,
  simplified: null,
  traditional: `palabra ${id}`,
  translation: `word ${id}`,
  extra: null,
  gender: null,
  partOfSpeech: null,
  useExamples: 1,
  hasExamples: 1,
  audioId: null,
  ...changes,
});

/** A sentence that quizzes can ask for. */
export const sentence = (id: number, changes: Partial<CaptionType> = {}): CaptionType => ({
  id,
  contentId: 1,
  startTime: id,
  stopTime: id + 1,
  translation: `sentence ${id}`,
  wordsCount: 3,
  uniqueCount: 3,
  hash: `hash ${id}`,
  downloaded: 1,
  audioId: null,
  words: [],
  ...changes,
});

const typing = (tq2: boolean, tq3: boolean) => ({ tq2, tq3 });

/** Settings of a learner who puts together and types new words, but has no speaking questions. */
export const settingsWith = (changes: Partial<QuizSettingsData> = {}): QuizSettingsData => ({
  areSpeakingQuestionsAllowed: false,
  isCaptionQuestionsAllowed: true,
  isAlreadyKnownAllowed: true,
  limits: { new: 5, oneByOne: 20, review: 20, reviewWithNew: 3 },
  usePinyinQuestions: false,
  useDefaultQuestions: true,
  typeQuestions: { learn: typing(true, true), review: typing(false, false) },
  ...changes,
});
