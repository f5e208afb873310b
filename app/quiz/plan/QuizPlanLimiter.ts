import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { QuizLimits, QuizSettingsData } from "@/preferences/QuizSettings";

const DEFAULTS: QuizLimits = {
  new: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_NEW,
  review: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR,
  reviewWithNew: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW,
  oneByOne: QUIZ_CONSTANTS.DEFAULT_LIMIT_ITEMS_ONE_BY_ONE,
};

/** What is beyond the limits waits for a later quiz. */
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
    // The server sends them, as numbers or as text.
    const set = Number(this.settings.limits?.[name] ?? DEFAULTS[name]);
    const limit = set >= 0 ? set : DEFAULTS[name];
    // However much it allows: there are patterns only for so many.
    return name === "new" ? Math.min(limit, DEFAULTS.new) : limit;
  }
}
