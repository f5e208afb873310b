import { type Infer, read } from "@/api/responseReaders";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQLQuizPlayableDefinitions } from "@/database/definitions/definitionQueries";
import { SQLInserter, SQLInserterDuplicateBehavior } from "@/database/queries/SQLInserter";
import { TABLES } from "@/database/schema/TABLES";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { VocabType } from "@/database/vocabulary/VocabType";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import { SyncDatesManger } from "../dates/SyncDatesManger";
import { inTransaction } from "../inTransaction";
import { SyncUnit } from "../SyncUnit";

export interface VocabChange {
  /** Seconds since the epoch. */
  addDate: number;
  userId: number;
  definitionId: number;
  captionId?: number | null;
  contentId?: number | null;
  isAddedByUser?: boolean;
  isAlreadyKnown?: boolean;
  isVisible?: boolean;
}

/** Adds a word, or replaces its row: a learner has one row for each definition. */
export class SQLAddDefinitionToVocab extends SQLInserter {
  constructor(private readonly change: VocabChange) {
    super();
  }

  override getInsertSQL() {
    const { addDate, userId, definitionId, captionId, contentId } = this.change;
    const { isAddedByUser = false, isAlreadyKnown = false, isVisible = true } = this.change;
    return this.createSQL(SQLInserterDuplicateBehavior.REPLACE)
      .into(TABLES.VOCAB)
      .setFields({
        adddate: addDate,
        addedbyuser: isAddedByUser,
        definition: definitionId,
        isalreadyknown: isAlreadyKnown,
        isvisible: isVisible,
        user: userId,
        ...(captionId && { caption: captionId }),
        ...(contentId && { content: contentId }),
      });
  }
}

const readWord = read.record(
  { definition_id: read.number },
  {
    date_added: read.number,
    content_id: read.number,
    caption_id: read.number,
    is_visible: read.number,
    added_by_user: read.number,
    is_already_known: read.number,
  },
);
export const readVocab = read.record({}, { vocab: read.list(readWord) });

type LearnerChange = Omit<VocabChange, "addDate">;

const COLUMNS = [
  "user",
  "content",
  "caption",
  "definition",
  "adddate",
  "isvisible",
  "addedbyuser",
  "isalreadyknown",
];

/** Saves the learner's words. Each change gets a date by which the next sync finds it. */
export class VocabSaver {
  /** Returns the row's ID. */
  addDefinitionToVocab(
    definitionId: number,
    userId: number,
    captionId?: number,
    contentId?: number,
    isAlreadyKnown = false,
    isAddedByUser = false,
  ): Promise<number> {
    return this.save({
      definitionId,
      userId,
      captionId,
      contentId,
      isAlreadyKnown,
      isAddedByUser,
    });
  }

  /** Hides a word. Its row is kept, so that the change reaches the server and other devices. */
  hideDefinitionFromVocab(
    definitionId: number,
    userId: number,
    contentId?: number,
  ): Promise<number> {
    return this.save({ definitionId, userId, contentId, isVisible: false });
  }

  /** Only call it in a transaction. */
  markAsKnown(definitionId: number, userId: number): Promise<number> {
    return this.write({ definitionId, userId, isAlreadyKnown: true });
  }

  async isDefinitionPlayable(definitionId: number): Promise<boolean> {
    const query = new SQLQuizPlayableDefinitions([definitionId]);
    return Boolean(await CurrentDatabase.getRow(query.toSqlString()));
  }

  async saveFromServer(
    userId: number,
    { vocab }: Infer<typeof readVocab>,
    insertHelper: DatabaseInsertHelper,
  ): Promise<void> {
    const rows = (vocab ?? []).map((word) => [
      userId,
      word.content_id,
      word.caption_id,
      word.definition_id,
      word.date_added,
      word.is_visible,
      word.added_by_user,
      word.is_already_known,
    ]);
    await insertHelper.insertFields(TABLES.VOCAB, COLUMNS, rows);
  }

  private save(change: LearnerChange): Promise<number> {
    return inTransaction(() => this.write(change));
  }

  /** Only call it in a transaction. Returns the row's ID. */
  async write(change: LearnerChange): Promise<number> {
    const { userId, definitionId } = change;
    const before = await new VocabFetcher().fetchVocabByDefinition(userId, definitionId);
    const query = new SQLAddDefinitionToVocab({
      ...change,
      ...originOf(change, before),
      addDate: await this.getChangeDate(before),
    });
    const { lastInsertRowId } = await CurrentDatabase.execute(query.toSqlString());
    return lastInsertRowId;
  }

  /** Returns a date after the word's last change, even if a device's clock is wrong. */
  private async getChangeDate(before: VocabType | undefined): Promise<number> {
    const date = await SyncDatesManger.getInstance().getChangeDate(SyncUnit.VOCAB);
    if (!before || before.addDate < date) return date;
    return Math.floor(before.addDate) + 1 + (date % 1);
  }
}

/**
 * Returns the item and caption that the word came from, unless the change contains new ones or
 * hides the word.
 */
function originOf(
  { contentId, captionId, isVisible }: LearnerChange,
  before: VocabType | undefined,
): Partial<VocabChange> {
  const isToldAnew = contentId !== undefined || captionId !== undefined;
  if (!before || isToldAnew || isVisible === false) return {};
  return { contentId: before.contentId, captionId: before.captionId };
}
