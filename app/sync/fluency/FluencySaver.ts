import { isRecord } from "@/api/errors/isRecord";
import { read } from "@/api/responseReaders";
import type { FluencyType } from "@/core/shared/FluencyType";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper, FieldValue } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { SyncDatesManger } from "../dates/SyncDatesManger";
import { SyncUnit } from "../SyncUnit";
import { AnswerLog, type FluencyNews, type Told } from "./AnswerLog";

/** The server's data about an answered word or caption. */
const readAnswered = read.record(
  /** `entity_type` is "word" for words, and another value for captions. */
  { entity_type: read.text, entity_id: read.number },
  {
    l1_correct_quiz: read.number,
    l1_incorrect_quiz: read.number,
    l2_correct_quiz: read.number,
    l2_incorrect_quiz: read.number,
    EF: read.number,
    interval: read.number,
    iteration: read.number,
    due: read.number,
    last_answer: read.number,
  },
);

const readActions = read.record({
  fluency: read.list(readAnswered),
  /** IDs of captions that the learner has marked as known. */
  captions: read.list(read.number),
});
export const readFluency = read.record(
  {},
  {
    /** If nothing has changed, the server may leave out both lists. */
    actions: (value: unknown, name?: string) =>
      isRecord(value) && Object.keys(value).length > 0 ? readActions(value, name) : undefined,
  },
);

const COLUMNS = [
  "alreadyknown",
  "interval",
  "iteration",
  "l1_corr_quiz",
  "l2_corr_quiz",
  "l1_incorr_quiz",
  "l2_incorr_quiz",
  "caption",
  "definition",
  "due",
  "ef",
  "last_answer",
];
const ALREADY_KNOWN_DATE = "alknadddate";

/**
 * The values of `COLUMNS` and `ALREADY_KNOWN_DATE`. Arrays are faster than objects, and there can
 * be tens of thousands of rows.
 */
type Row = readonly FieldValue[];

const fromServer = (row: Told): Row => [
  0,
  row.interval,
  row.iteration,
  row.l1_correct_quiz,
  row.l2_correct_quiz,
  row.l1_incorrect_quiz,
  row.l2_incorrect_quiz,
  row.entity_type === "word" ? null : row.entity_id,
  row.entity_type === "word" ? row.entity_id : null,
  row.due,
  row.EF,
  row.last_answer,
  null,
];

const knownCaption = (caption: number): Row => [
  1,
  1,
  1,
  0,
  0,
  0,
  0,
  caption,
  null,
  0,
  2.5,
  0,
  null,
];

const fromQuiz = (row: FluencyType, answered: number): Row => [
  Number(row.already_known),
  row.interval,
  row.iteration,
  row.l1_correct,
  row.l2_correct,
  row.l1_incorrect,
  row.l2_incorrect,
  row.captionId,
  row.definitionId,
  row.due,
  row.ef,
  answered,
  row.already_known && row.captionId ? answered : null,
];

/** Saves how well the learner knows words and captions. Rows are always replaced as a whole. */
export class FluencySaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** Saves new answers by the learner. */
  async save(rows: readonly FluencyType[]): Promise<void> {
    await new AnswerLog(this.insertHelper, this.removeHelper).note(rows);
    const dates = SyncDatesManger.getInstance();
    const answered = (row: FluencyType) =>
      dates.getChangeDate(SyncUnit.FLUENCY, row.last_answer ?? 0);
    await this.replace(
      await Promise.all(rows.map(async (row) => fromQuiz(row, await answered(row)))),
    );
  }

  async saveFromServer({ actions }: { actions?: FluencyNews }): Promise<void> {
    if (!actions) return;
    await this.replace(actions.fluency.map(fromServer));
    await this.replace(actions.captions.map(knownCaption));
  }

  remove(ids: readonly number[], column: "definition" | "caption"): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.FLUENCY, column, ids);
  }

  getFields(): readonly string[] {
    return COLUMNS;
  }

  private async replace(rows: readonly Row[]): Promise<void> {
    if (!rows.length) return;
    const columns = [...this.getFields(), ALREADY_KNOWN_DATE];
    for (const column of ["definition", "caption"] as const) {
      const position = columns.indexOf(column);
      const ids = rows.map((row) => row[position]).filter((id) => typeof id === "number");
      await this.remove(ids, column);
    }
    await this.insertHelper.insertFields(TABLES.FLUENCY, columns, rows);
  }
}
