/*
 * Writes sync dates to the learner's row, either some of them or null for all. Both methods turn
 * labels into column names with `columnOfLabel` and get their database helpers from the same
 * factory.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { columnOf } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { SYNC_DATE_COLUMNS, type SyncDateLabel, type SyncDates } from "./syncDateColumns";

const columnOfLabel = (label: SyncDateLabel) => columnOf(SYNC_DATE_COLUMNS[label]);
const LABELS = Object.keys(SYNC_DATE_COLUMNS) as SyncDateLabel[];

export class LastSyncDatesSaver {
  constructor(private readonly database = CurrentDatabase) {}

  /** Only changes the given dates. */
  async save(userId: number, dates: SyncDates): Promise<void> {
    // `in` keeps a label whose date is null, so null is written for it, while a missing label
    // leaves its column alone. `{ vocab_last_sync_date: 5 }` changes one column.
    const labels = LABELS.filter((label) => label in dates);
    const { updater } = await DatabaseToolsFactory.getAllTools(this.database);
    await updater.updateTableWithFieldsData(
      TABLES.USER,
      labels.map(columnOfLabel),
      labels.map((label) => dates[label] ?? null),
      [{ text: "pk = ?", values: [userId] }],
    );
  }

  /** Deletes all dates. If the learner has no row, adds an empty one. */
  async clear(userId: number): Promise<void> {
    const { inserter } = await DatabaseToolsFactory.getAllTools(this.database);
    // The nulls follow the ID, as the date columns follow `pk` below.
    const row = [userId, ...LABELS.map(() => null)];
    await inserter.insertFields(TABLES.USER, ["pk", ...LABELS.map(columnOfLabel)], [row]);
  }
}
