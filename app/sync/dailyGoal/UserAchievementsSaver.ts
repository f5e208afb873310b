/*
 * Copies the learner's best streak and learned counts from the server's answer to their row in the
 * user table.
 */
import { User } from "@/core/session/User";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import type { AchievementsAnswer } from "../services";

export class UserAchievementsSaver {
  constructor(private readonly update: DatabaseUpdateHelper) {}

  async saveFromServer({ data }: AchievementsAnswer): Promise<void> {
    const columns = ["best_streak", "captions_learned", "words_learned"];
    // Values are matched to `columns` by position, so change both lists together.
    const values = [data.bestStreak.daysCount, data.learned.captions, data.learned.words];
    // The user is looked up at each save, not when the saver is created.
    const isOwnRow = { text: "pk = ?", values: [User.getCurrent().id] };
    await this.update.updateTableWithFieldsData(TABLES.USER, columns, values, [isOwnRow]);
  }
}
