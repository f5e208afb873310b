import { DateManager } from "@/core/helpers/DateManager";
import type { QuizSettings } from "@/learning/settings/QuizSettings";
import { CurrentDatabase } from "../CurrentDatabase";
import type { CaptionType } from "../captions/CaptionType";
import type { DefinitionType } from "../definitions/DefinitionType";
import { SQLReadyForReviewCaptions } from "./SQLReadyForReviewCaptions";
import { SQLReadyForReviewDefinitions } from "./SQLReadyForReviewDefinitions";

/** Reads what is to be reviewed now, the most overdue first. */
export class SRSFetcher {
  constructor(private readonly quizSettings: Pick<QuizSettings, "getSettings">) {}

  loadReadyForReviewDefinitions(userId?: number): Promise<DefinitionType[]> {
    const query = new SQLReadyForReviewDefinitions(this.getTimestamp(), userId);
    return CurrentDatabase.getList<DefinitionType>(query.toSqlString());
  }

  async loadReadyForReviewCaptions(): Promise<CaptionType[]> {
    if (!this.quizSettings.getSettings().isCaptionQuestionsAllowed) return [];
    const query = new SQLReadyForReviewCaptions(this.getTimestamp());
    return CurrentDatabase.getList<CaptionType>(query.toSqlString());
  }

  getTimestamp(): number {
    return new DateManager().currentTimestamp();
  }
}
