import { DateManager } from "@/core/helpers/DateManager";
import type { UserRole } from "@/core/session/UserRole";
import { TIME_TO_DISALLOW_SPEAKING_QUESTIONS_SEC } from "@/core/shared/constants";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import type { LanguageHelper } from "@/i18n/LanguageHelper";

const { COMMON, TIME_TO_ALLOW_SPEAKING_QUESTIONS } = STORAGE_KEYS.SETTINGS.QUIZ;

/**
 * Whether learners also put answers together (`tq2`) and type them (`tq3`), instead of only
 * choosing them.
 */
export interface TypingQuestions {
  tq2: boolean;
  tq3: boolean;
}

export const NOTHING_TYPED: TypingQuestions = { tq2: false, tq3: false };

/** The maximum number of words and sentences of each kind in one quiz. */
export interface QuizLimits {
  new: number;
  oneByOne: number;
  review: number;
  reviewWithNew: number;
}

export interface QuizSettingsData {
  areSpeakingQuestionsAllowed: boolean;
  isCaptionQuestionsAllowed: boolean;
  /** Whether the quiz offers to mark a word or sentence as already known. */
  isAlreadyKnownAllowed: boolean;
  limits: QuizLimits;
  /** Whether there are questions about the transcription. */
  usePinyinQuestions: boolean;
  /** Whether there are questions about the written form. */
  useDefaultQuestions: boolean;
  /** Missing until the defaults for the learner's level have been set. */
  typeQuestions?: { learn: TypingQuestions; review: TypingQuestions };
}

/** Whether quiz sentences show pinyin, characters or both. */
export interface SentenceDisplayOptions {
  hidePinyin?: boolean;
  pinyinOnly?: boolean;
}

export class QuizSettings {
  constructor(
    private readonly storage: LocalStorage,
    private readonly role: UserRole,
    private readonly language: LanguageHelper,
  ) {}

  getSettings(): QuizSettingsData {
    const settings = this.getStoredSettings();
    const areSpeakingQuestionsAllowed =
      settings.areSpeakingQuestionsAllowed && !this.isSpeakingPaused();
    return { ...settings, areSpeakingQuestionsAllowed };
  }

  /** Settings that aren't in `changes` keep their value. */
  setSettings(changes: Partial<QuizSettingsData>): void {
    if (changes.areSpeakingQuestionsAllowed) this.storage.remove(TIME_TO_ALLOW_SPEAKING_QUESTIONS);
    this.storage.setAny(COMMON, { ...this.getStoredSettings(), ...changes });
  }

  /** Switches speaking questions off for an hour, because the learner can't speak now. */
  disallowTemporarySpeakingQuestions(): void {
    this.storage.setNumber(
      TIME_TO_ALLOW_SPEAKING_QUESTIONS,
      new DateManager().currentTimestamp() + TIME_TO_DISALLOW_SPEAKING_QUESTIONS_SEC,
    );
  }

  getPreparedSentenceDisplayOptions(): SentenceDisplayOptions {
    const { usePinyinQuestions, useDefaultQuestions } = this.getSettings();
    if (!this.language.isChinese() || !usePinyinQuestions) return { hidePinyin: true };
    return useDefaultQuestions ? {} : { pinyinOnly: true };
  }

  private isSpeakingPaused(): boolean {
    const end = this.storage.getNumber(TIME_TO_ALLOW_SPEAKING_QUESTIONS);
    return new DateManager().currentTimestamp() <= end;
  }

  private getStoredSettings(): QuizSettingsData {
    const settings = {
      ...this.getDefaults(),
      ...this.storage.getAny<Partial<QuizSettingsData>>(COMMON),
    };
    const { typeQuestions } = settings;
    if (!typeQuestions) return settings;
    // Earlier versions only stored the switches that the learner had changed.
    const learn = { ...NOTHING_TYPED, ...typeQuestions.learn };
    const review = { ...NOTHING_TYPED, ...typeQuestions.review };
    return { ...settings, typeQuestions: { learn, review } };
  }

  private getDefaults(): QuizSettingsData {
    return {
      areSpeakingQuestionsAllowed: true,
      isCaptionQuestionsAllowed: this.language.isHasSentenceTranslations(),
      isAlreadyKnownAllowed: !this.role.isStudent(),
      limits: {
        new: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_NEW,
        oneByOne: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_ONE_BY_ONE,
        review: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR,
        reviewWithNew: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW,
      },
      usePinyinQuestions: this.language.isChinese(),
      useDefaultQuestions: true,
    };
  }
}
