import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabSqlFieldWrapper } from "./VocabSqlFieldWrapper";

const { VOCAB } = ALIAS;

/** Every row of the learner that is new since then, known and hidden words too. */
export class SQLVocabFromDate extends SQL {
  constructor(
    private readonly userId: number,
    private readonly date: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .where(`${VOCAB.ADD_DATE} >= ?`, this.date)
      .where(`${VOCAB.USER_ID} = ?`, this.userId);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}
