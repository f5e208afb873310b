import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateManager } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { TABLES } from "@/database/schema/TABLES";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { recommender } from "@/platform/recommendations";
import type { Recommendations } from "@/platform/recommendations/types";
import { inTransaction } from "../inTransaction";

interface RecommendationTracker {
  /** Stores the recommendation list's ID, which is sent with events about recommended items. */
  setRecommId(id: string): unknown;
}

export const DEFAULT_RECOMBEE_SCENARIO = "Items-to-User";

const REGION = "eu-west";
const LIMIT = 5000;

/** Downloads recommendations for the learner from the recommendation service. */
export class RecombeeDownloader {
  private recombeeTracker: RecommendationTracker | undefined;

  constructor(
    private readonly userId: number,
    private readonly language: Language,
    private readonly database: string,
    private readonly token: string,
    private readonly currentScenario = DEFAULT_RECOMBEE_SCENARIO,
  ) {}

  setTracker(tracker: RecommendationTracker): this {
    this.recombeeTracker = tracker;
    return this;
  }

  async download(): Promise<void> {
    if (!this.isCanDownload()) return;
    const recommendations = await this.loadRecommendations();
    // If the language has changed since the request, the IDs would be wrong in the open database.
    if (this.language.code === LanguageFactory.getCurrent().code)
      await this.saveToDatabase(recommendations);
  }

  /**
   * Returns whether enough time has passed since the last attempt. If so, this call counts as the
   * next attempt, even if the download fails.
   */
  isCanDownload(): boolean {
    const storage = StorageFactory.getDefault();
    const key = `recombee_last_sync_for_${this.userId}_${this.language.code}`;
    const now = new DateManager().currentTimestamp();
    if (now - storage.getNumber(key) < APP_CONFIG.app.sync.recombee) return false;
    storage.setNumber(key, now);
    return true;
  }

  async loadRecommendations(): Promise<Recommendations["recomms"]> {
    if (!this.database || !this.token) return [];
    const { active, locale } = this.language;
    try {
      const { recommId, recomms } = await recommender.recommend({
        database: this.database,
        token: this.token,
        region: REGION,
        userId: this.userId,
        count: LIMIT,
        options: {
          scenario: this.currentScenario,
          cascadeCreate: true,
          minRelevance: "medium",
          rotationRate: 0,
          returnProperties: false,
          filter: `'published' == true and 'restricted' == false and 'language' == "${active}" and 'locale' == "${locale}"`,
        },
      });
      this.recombeeTracker?.setRecommId(recommId);
      return recomms;
    } catch {
      // Recommendations are optional, so learners needn't be told about errors.
      return [];
    }
  }

  /**
   * Saves the recommended items. Their IDs consist of language, type and number, separated by
   * hyphens.
   */
  async saveToDatabase(recomms: Recommendations["recomms"]): Promise<void> {
    const ids = recomms.map(({ id }) => Number(id.split("-")[2])).filter(Number.isInteger);
    await inTransaction(async ({ inserter, remover }) => {
      await remover.removeWithFieldData(TABLES.RECOMBEE, "content", ids);
      await inserter.insertField(TABLES.RECOMBEE, "content", ids);
    });
  }
}
