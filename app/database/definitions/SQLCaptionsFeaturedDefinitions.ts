/*
 * Builds the query for the definitions that the words of some captions point to. It starts at the
 * word table, joins each word's definition and then passes the same builder through the wrappers
 * that add linguistic joins, quiz conditions and columns.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { DefinitionLinguisticsJoinWrapper } from "./DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "./DefinitionSqlFieldWrapper";
import { EligibleQuizDefinitionsCondition } from "./EligibleQuizDefinitionsCondition";

const { DEFINITION, WORD } = ALIAS;

/** What some captions teach, each definition once. */
export class SQLCaptionsFeaturedDefinitions extends SQL {
  constructor(private readonly captionsIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Grouping by definition id folds repeated words into one row: if words 4 and 9 both point to
    // definition 7, it comes back once.
    const query = this.createSQL()
      .from(TABLES.WORD, WORD.TABLE)
      .join(TABLES.DEFINITION, DEFINITION.TABLE, `${WORD.DEFINITION_ID} = ${DEFINITION.ID}`)
      .where(`${WORD.CAPTION_ID} IN (?)`, this.captionsIDs)
      .where(`${WORD.IS_FEATURED} = 1`)
      .where(`${WORD.IS_IGNORED} = 0`)
      .group(DEFINITION.ID)
      .order(WORD.CAPTION_ID)
      .order(WORD.WORD_ID);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    new EligibleQuizDefinitionsCondition().addConditions(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}
