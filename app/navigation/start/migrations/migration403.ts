import { TABLES } from "@/database/schema/TABLES";
import { MigrationItemAbstract } from "./MigrationItemAbstract";

/** Removes the mark for downloaded captions from items whose download was deleted. */
export class migration403 extends MigrationItemAbstract {
  override getVersion() {
    return 403000;
  }

  override async up(): Promise<void> {
    await this.applyForAllDatabases((database) =>
      database.execute(
        `UPDATE ${TABLES.CONTENT} SET arecaptdownl = 0 WHERE pk NOT IN (
          SELECT obj_id FROM ${TABLES.DOWNLOADED}
          WHERE type IN ('content', 'audio', 'video') AND obj_id IS NOT NULL)`,
      ),
    );
  }
}
