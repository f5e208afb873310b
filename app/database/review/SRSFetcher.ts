import { DateManager } from "@/core/helpers/DateManager";
import type { QuizSettings } from "@/preferences/QuizSettings";
import { CurrentDatabase } from "../CurrentDatabase";
import type { CaptionType } from "../captions/CaptionType";
import type { DefinitionType } from "../definitions/DefinitionType";
import type { SQL } from "../queries/SQL";
import { SQLCount } from "../queries/SQLCount";
import { SQLReadyForReviewCaptions } from "./SQLReadyForReviewCaptions";
import { SQLReadyForReviewDefinitions } from "./SQLReadyForReviewDefinitions";

const countOf = async (query: SQL) =>
  (await CurrentDatabase.getValue<number>(new SQLCount(query).toSqlString())) ?? 0;

/** Reads what is to be reviewed now, the most overdue first. */
export class SRSFetcher {
  constructor(private readonly quizSettings: Pick<QuizSettings, "getSettings">) {}

  loadReadyForReviewDefinitions(userId?: number): Promise<DefinitionType[]> {
    const query = new SQLReadyForReviewDefinitions(this.getTimestamp(), userId);
    return CurrentDatabase.getList<DefinitionType>(query.toSqlString());
  }

  async loadReadyForReviewCaptions(): Promise<CaptionType[]> {
    if (!this.areCaptionsReviewed()) return [];
    const query = new SQLReadyForReviewCaptions(this.getTimestamp());
    return CurrentDatabase.getList<CaptionType>(query.toSqlString());
  }

  countReadyForReviewDefinitions(userId?: number): Promise<number> {
    return countOf(new SQLReadyForReviewDefinitions(this.getTimestamp(), userId));
  }

  async countReadyForReviewCaptions(): Promise<number> {
    if (!this.areCaptionsReviewed()) return 0;
    return countOf(new SQLReadyForReviewCaptions(this.getTimestamp()));
  }

  getTimestamp(): number {
    return new DateManager().currentTimestamp();
  }

  private areCaptionsReviewed(): boolean {
    return this.quizSettings.getSettings().isCaptionQuestionsAllowed;
  }
}
