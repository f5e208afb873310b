import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

const { DEFINITION_PREVIEW_CAPTION: PREVIEW } = ALIAS;

export class SQLDefinitionPreviewCaptionsIDs extends SQL<{ id: number }> {
  constructor(private readonly definitionId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.DEFINITION_PREVIEW_CAPTION, PREVIEW.TABLE)
      .field(PREVIEW.CAPTION_ID, "id")
      .where(`${PREVIEW.DEFINITION_ID} = ?`, this.definitionId);
  }
}

export class DefinitionPreviewCaptionsFetcher {
  fetchCaptionIdsForDefinition(definitionId: number): Promise<number[]> {
    const query = new SQLDefinitionPreviewCaptionsIDs(definitionId);
    return CurrentDatabase.getColumn(query.toSqlString());
  }
}
