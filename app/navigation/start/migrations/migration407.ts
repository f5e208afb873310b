/*
 * Creates the indexes in `INDEXES` in each database that `applyForAllDatabases` passes in, then
 * hands the path of that language's installed file to `addMissingIndexes`.
 */
import { attempt } from "@/core/logging/attempt";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { addMissingIndexes } from "@/database/file/addMissingIndexes";
import { TABLES } from "@/database/schema/TABLES";
import { MigrationItemAbstract } from "./MigrationItemAbstract";

/** Makes it faster to filter lists by level and topic. */
const INDEXES = {
  QVCONTENT_DIFFICULTY_INDEX: `${TABLES.CONTENT} (DIFFICULTY)`,
  QVCONTENTTOPIC_TOPIC_ID_INDEX: `${TABLES.CONTENT_TOPIC} (TOPIC_ID)`,
};

export class migration407 extends MigrationItemAbstract {
  override getVersion() {
    return 407000;
  }

  override async up(): Promise<void> {
    const resolver = DatabaseFactory.getPathResolver();
    await this.applyForAllDatabases(async (database, code) => {
      for (const [name, columns] of Object.entries(INDEXES)) {
        // `IF NOT EXISTS` compares only names, so this can run again, but an index that already
        // has this name keeps its old columns.
        await database.execute(`CREATE INDEX IF NOT EXISTS ${name} ON ${columns}`);
      }
      const path = resolver.getPathToInstalledFileForLanguageCode(code);
      await attempt(`Indexes of ${code}`, () => addMissingIndexes(path));
    });
  }
}
