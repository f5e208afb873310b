import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

export class DefinitionPreviewCaptionsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** Replaces the stored captions of definitions. `data` has caption IDs by definition ID. */
  async saveFromServer(data: Record<string, readonly number[]>): Promise<void> {
    const definitions = Object.keys(data).map(Number);
    const { DEFINITION_PREVIEW_CAPTION } = TABLES;
    await this.removeHelper.removeWithFieldData(
      DEFINITION_PREVIEW_CAPTION,
      "definition",
      definitions,
    );
    const rows = Object.entries(data).flatMap(([definition, captions]) =>
      captions.map((caption) => [Number(definition), caption]),
    );
    await this.insertHelper.insertFields(
      DEFINITION_PREVIEW_CAPTION,
      ["definition", "caption"],
      rows,
    );
  }
}
