import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQLDefinitionPreviewCaptionsIDs } from "./SQLDefinitionPreviewCaptionsIDs";

export class DefinitionPreviewCaptionsFetcher {
  fetchCaptionIdsForDefinition(definitionId: number): Promise<number[]> {
    const query = new SQLDefinitionPreviewCaptionsIDs(definitionId);
    return CurrentDatabase.getColumn<number>(query.toSqlString());
  }
}
