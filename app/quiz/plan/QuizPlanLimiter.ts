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

  /** However much the server allows: there are patterns only for so many. */
  limitNew<Item>(items: readonly Item[]): Item[] {
    return items.slice(0, Math.min(this.getLimit("new"), DEFAULTS.new));
  }

  limitReadyForReview<Item>(items: readonly Item[], isWithoutNewItems = false): Item[] {
    return items.slice(0, this.getLimit(isWithoutNewItems ? "review" : "reviewWithNew"));
  }

  limitOneByOne<Item>(items: readonly Item[]): Item[] {
    return items.slice(0, this.getLimit("oneByOne"));
  }

  /** The server sends them, as numbers or as text. */
  private getLimit(name: keyof QuizLimits): number {
    const limit = Number(this.settings.limits?.[name] ?? DEFAULTS[name]);
    return limit >= 0 ? limit : DEFAULTS[name];
  }
}
