/*
 * Checks how question types are opened, toggled and saved, and which changes are queued for the
 * server. Each test starts with a new fake key-value store and a signed-in learner, so no stored
 * choice carries over. The tests go through the real settings classes, so they also cover how
 * defaults, stored values and a speaking pause combine.
 */
import { DateUnit } from "@/core/helpers/DateManager";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { signInLearner } from "@/learning/testing/signedInLearner";
import { fakeClock } from "@/platform/clock/index.node";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { openQuestionTypes, saveQuestionTypes, toggleScript } from "./questionTypes";
import { SettingsFactory } from "./SettingsFactory";
import { unsentSettings } from "./unsentSettings";

beforeEach(async () => {
  fakeKeyValues();
  await signInLearner();
});
afterEach(() => DatabaseFactory.forceCloseDatabase());

test("saving unchanged question types keeps all settings, even while speaking questions are paused", () => {
  const quizSettings = openQuestionTypes();
  const before = quizSettings.getSettings();
  // Both switches are on for learning from level 3, so this also shows that `openQuestionTypes`
  // has stored the defaults for the level.
  expect(before.typeQuestions?.learn).toEqual({ tq2: true, tq3: true });
  quizSettings.disallowTemporarySpeakingQuestions();
  saveQuestionTypes(quizSettings, {});
  // Passing true removes the stored end of the pause. Without this, `getSettings` would still
  // report speaking questions as off, unlike `before`.
  quizSettings.setSettings({ areSpeakingQuestionsAllowed: true });
  expect(SettingsFactory.quizSettings().getSettings()).toEqual(before);
});

test("switches that are missing in the settings of an earlier version are off", () => {
  const quizSettings = SettingsFactory.quizSettings();
  // `typeQuestions` exists here, though incomplete, so `openQuestionTypes` doesn't replace it with
  // the defaults for the level.
  quizSettings.setSettings(JSON.parse('{ "typeQuestions": { "review": { "tq3": true } } }'));
  expect(openQuestionTypes().getSettings().typeQuestions).toEqual({
    learn: { tq2: false, tq3: false },
    review: { tq2: false, tq3: true },
  });
});

test("speaking questions come back after a pause even if the Chinese script was changed", () => {
  const quizSettings = openQuestionTypes();
  quizSettings.disallowTemporarySpeakingQuestions();
  // During the pause, `getSettings` reports speaking questions as off. If `toggleScript` returned
  // all settings, that false would be stored and would outlast the pause.
  saveQuestionTypes(quizSettings, toggleScript(quizSettings.getSettings(), "usePinyinQuestions"));
  // The pause lasts one hour, so two hours later it is over.
  fakeClock(() => Date.now() + 2 * DateUnit.HOUR * 1000);
  expect(quizSettings.getSettings().areSpeakingQuestionsAllowed).toBe(true);
  fakeClock();
});

test("the choice between pinyin and character questions is only sent if it was changed on this device", () => {
  // For other languages, `saveQuestionTypes` returns before it queues anything.
  LanguageFactory.setCurrent(LanguageFactory.getByCode("zh-en") ?? LanguageFactory.getDefault());
  const quizSettings = openQuestionTypes();
  saveQuestionTypes(quizSettings, {});
  expect(unsentSettings()).toEqual({});
  saveQuestionTypes(quizSettings, toggleScript(quizSettings.getSettings(), "usePinyinQuestions"));
  expect(unsentSettings()).toEqual({ chinese_questions: true, pinyin_questions: false });
});

test("at least one Chinese script always stays switched on", () => {
  const onlyPinyin = { usePinyinQuestions: true, useDefaultQuestions: false };
  const onlyCharacters = { usePinyinQuestions: false, useDefaultQuestions: true };
  // Pinyin goes from on to off, so characters become `false || !false`, which is true.
  expect(toggleScript(onlyPinyin, "usePinyinQuestions")).toEqual(onlyCharacters);
  expect(toggleScript(onlyCharacters, "useDefaultQuestions")).toEqual(onlyPinyin);
  const both = { usePinyinQuestions: true, useDefaultQuestions: true };
  expect(toggleScript(onlyPinyin, "useDefaultQuestions")).toEqual(both);
});
