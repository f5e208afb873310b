import { CurrentDatabase } from "@/database/CurrentDatabase";
import { OfflineDataManager } from "@/database/changeLog/OfflineDataManager";
import type { DatabaseAccess } from "@/database/DatabaseAccess";
import { type DatabaseTools, DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { watchOpenRows } from "@/database/learnerAndPair";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { createCallScope } from "@/platform/callScope";
import { taskQueue } from "@/platform/taskQueue";
import { startTimeout } from "@/platform/timers/startTimeout";

/** Tools for writing to the database. They throw an error if something can't be written. */
export interface EditTools extends DatabaseTools {
  /** Adds the edit to the change log, which the next sync sends to the server. */
  track: OfflineDataManager["track"];
}

/**
 * In milliseconds. A call that waits longer is probably nested, and is rejected. Saving a response
 * takes less time, even on a slow phone.
 */
const LONGEST_WAIT = 120_000;

const inTurn = taskQueue();
const transaction = createCallScope();

const nestedFailure = () => new Error("A transaction can't hold another one");

/**
 * Runs `work` while no transaction is open. New transactions wait until it has ended. Use it to
 * close or clear the database, or to read rows that a response replaces.
 */
export function betweenTransactions<Result>(work: () => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    // Waiting would be a deadlock: the transaction can't end before this call does.
    if (transaction.isInside()) return reject(nestedFailure());
    let isGivenUp = false;
    // `isInside` only works in Node. On phones and in browsers, this timeout ends the deadlock.
    const stopWaiting = startTimeout(LONGEST_WAIT, () => {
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
 * Runs `work` in a transaction: if anything fails, nothing is written, and the error is thrown. Use
 * it for each edit by the learner, together with its entry in the change log, and for saving each
 * response from the server.
 *
 * Calls wait for each other, because a response that is being saved would otherwise undo an edit
 * made at the same time. For this reason, they can't be nested.
 */
export function inTransaction<Result>(
  work: (tools: EditTools) => Promise<Result>,
  otherAccess?: DatabaseAccess,
): Promise<Result> {
  const isLanguageLeft = watchOpenRows(() => LanguageFactory.getCurrent().code);
  const access = otherAccess ?? CurrentDatabase;
  return betweenTransactions(async () => {
    // The IDs in this edit belong to the previous language. Callers with `otherAccess` check this
    // themselves if it matters.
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
