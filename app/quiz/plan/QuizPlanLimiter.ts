import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { QuizLimits, QuizSettingsData } from "@/preferences/QuizSettings";

const DEFAULTS: QuizLimits = {
  new: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_NEW,
  review: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR,
  reviewWithNew: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW,
  oneByOne: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_ONE_BY_ONE,
};

/** Limits how many words and sentences a quiz asks for. The rest is left for later quizzes. */
export class QuizPlanLimiter {
  constructor(private readonly settings: QuizSettingsData) {}

  limitNew<Item>(items: readonly Item[]): Item[] {
    return items.slice(0, this.getLimit("new"));
  }

  limitReadyForReview<Item>(items: readonly Item[], isWithoutNewItems = false): Item[] {
    return items.slice(0, this.getLimit(isWithoutNewItems ? "review" : "reviewWithNew"));
  }

  limitOneByOne<Item>(items: readonly Item[]): Item[] {
    return items.slice(0, this.getLimit("oneByOne"));
  }

  getLimit(name: keyof QuizLimits): number {
    // The server sends the limits as numbers or strings.
    const set = Number(this.settings.limits?.[name] ?? DEFAULTS[name]);
    const limit = set >= 0 ? set : DEFAULTS[name];
    // `QUIZ_PLAN_CASE_PATTERNS` has no patterns for more new words.
    return name === "new" ? Math.min(limit, DEFAULTS.new) : limit;
  }
}
