import { CurrentDatabase } from "@/database/CurrentDatabase";
import { OfflineDataManager } from "@/database/changeLog/OfflineDataManager";
import type { DatabaseAccess } from "@/database/DatabaseAccess";
import { type DatabaseTools, DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { watchOpenRows } from "@/database/learnerAndPair";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { createCallScope } from "@/platform/callScope";
import { taskQueue } from "@/platform/taskQueue";
import { giveUpAfter } from "@/platform/timers/giveUpAfter";

/** They throw what they can't write. */
export interface EditTools extends DatabaseTools {
  /** Notes the edit for the server. */
  track: OfflineDataManager["track"];
}

/** No answer takes as long to save, even on a slow phone. */
const LONGEST_WAIT = 120_000;

const inTurn = taskQueue();
const transaction = createCallScope();

const nestedFailure = () => new Error("A transaction can't hold another one");

/**
 * For what must not meet an edit or an answer half written: closing or emptying the database, or
 * reading rows that an answer replaces.
 */
export function betweenTransactions<Result>(work: () => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    // It would wait for the end of the transaction, which waits for it.
    if (transaction.isInside()) return reject(nestedFailure());
    let isGivenUp = false;
    // Phones and browsers can't tell where a call comes from. There it must not wait for ever.
    const stopWaiting = giveUpAfter(LONGEST_WAIT, () => {
      isGivenUp = true;
      reject(nestedFailure());
    });
    void inTurn(async () => {
      stopWaiting();
      if (!isGivenUp) await transaction.run(async () => work()).then(resolve, reject);
    });
  });
}

/**
 * Writes all of it or, when anything in it fails, nothing; the failure is thrown. For each edit of the
 * learner's, with its entry in the change log, and for each answer of the server. One waits for the
 * other: an answer that is being saved would undo an edit that it doesn't see. So none may hold another.
 */
export function inTransaction<Result>(
  work: (tools: EditTools) => Promise<Result>,
  otherAccess?: DatabaseAccess,
): Promise<Result> {
  const isLanguageLeft = watchOpenRows(() => LanguageFactory.getCurrent().code);
  const access = otherAccess ?? CurrentDatabase;
  return betweenTransactions(async () => {
    // Its ids mean other things now. Who names a database looks after that.
    if (!otherAccess && isLanguageLeft())
      throw new Error("The language has changed since this edit began");
    const database = await access.get();
    const tools = await DatabaseToolsFactory.getAllTools(access);
    const changeLog = new OfflineDataManager();
    let result: Result | undefined;
    await database.inTransaction(async () => {
      result = await work({ ...tools, track: (type, change) => changeLog.track(type, change) });
    });
    return result as Result;
  });
}
