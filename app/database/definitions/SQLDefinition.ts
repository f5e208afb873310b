/*
 * Builds queries on the definition table: by ids, by spelling or as a random sample. The base
 * class sets the table, the optional id filter, the linguistic joins and the common conditions.
 * Both subclasses call it through `super` and add their own filter, order or limit to the builder
 * it returns.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { DefinitionLinguisticsJoinWrapper } from "./DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "./DefinitionSqlFieldWrapper";
import type { DefinitionType } from "./DefinitionType";

const { DEFINITION } = ALIAS;

/** Definitions with these ids, in no order; without ids the whole dictionary. */
export class SQLDefinition extends SQLRecords<DefinitionType> {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: { ids?: readonly number[] } = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { ids } = this.conditions;
    const query = this.createSQL().from(TABLES.DEFINITION, DEFINITION.TABLE);
    // Only a missing list skips the filter. An empty array is truthy, so it still adds the
    // condition.
    if (ids) query.where(`${DEFINITION.ID} IN (?)`, ids);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return this.addCommon(query, DEFINITION.ID, new DefinitionSqlFieldWrapper());
  }
}

/** All that is spelled like a word, the most frequent first. */
export class SQLDefinitionsListByWord extends SQLDefinition {
  constructor(private readonly word: string) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The searched word is trimmed and lowercased, so " Mer " is compared as "mer". The id settles
    // the order among equal frequencies, which keeps the list stable between calls.
    return super
      .getSQL()
      .where(`LOWER(${DEFINITION.TRADITIONAL}) = ?`, this.word.trim().toLowerCase())
      .order(DEFINITION.FREQUENCY, false)
      .order(DEFINITION.ID);
  }
}

export class SQLRandomDefinitions extends SQLDefinition {
  constructor(private readonly count: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // `count` is an upper limit: a smaller dictionary gives fewer rows.
    return super.getSQL().order("RANDOM()").limit(this.count);
  }
}
