import { NeedToImplement } from "@/core/NeedToImplement";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

/** Captions that the learner understands, by the id of a definition in them. */
export interface ComprehensibleAnswer {
  comprehensible?: Record<string, readonly number[]>;
}

const COLUMNS = { definition: "definition", caption: "caption" };

export class ComprehensibleSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ comprehensible = {} }: ComprehensibleAnswer): Promise<void> {
    const pairs = Object.entries(comprehensible).flatMap(([definition, captions]) =>
      captions.map((caption) => ({ definition: Number(definition), caption })),
    );
    // A pair that is there already must not stand there twice.
    await this.removeHelper.removeWithMap(TABLES.COMPREHENSIBLE, COLUMNS, pairs);
    await this.insertHelper.insertWithMap(TABLES.COMPREHENSIBLE, COLUMNS, pairs);
  }

  /** Downloaded contents bring such captions too; nothing shows them yet. */
  async saveFullData(..._data: unknown[]): Promise<void> {
    NeedToImplement.show("save comprehensible full data");
  }
}
