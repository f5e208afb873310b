/*
 * Applies the server's changes to the table of assignments, first the additions and then the
 * removals. An item in both lists therefore ends up removed.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

interface AssignedItem {
  id: number;
  type: string;
}

export interface AssignmentsAnswer {
  actions: { add: (AssignedItem & { due: number; added: number })[]; remove: AssignedItem[] };
}

/** What teachers gave their students to learn. */
export class AssignmentsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ actions: { add, remove } }: AssignmentsAnswer): Promise<void> {
    // Maps response fields to columns, so `id` 5 is stored as `pk` 5. Removals need just these
    // two, as they carry no dates.
    const item = { id: "pk", type: "type" };
    const columns = { ...item, due: "due", added: "date_added" };
    await this.insertHelper.insertWithMap(TABLES.ASSIGNMENTS, columns, add);
    await this.removeHelper.removeWithMap(TABLES.ASSIGNMENTS, item, remove);
  }
}
