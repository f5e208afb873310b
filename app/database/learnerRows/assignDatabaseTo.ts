import { LogFactory } from "@/core/logging/LogFactory";
import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import type { Database } from "../Database";
import { isDiskFull } from "../file/isDiskFull";
import { OLD_LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";
import { clearLearnerRows } from "./clearLearnerRows";
import { findUnsent } from "./findUnsent";
import { migrateOldTables, oldOwnerOr } from "./migrateOldTables";
import { hasStashedRows, restoreRows, stashRows } from "./stashedRows";

const findOwners = (database: Database): Promise<number[]> =>
  // Guests have no data, but earlier versions of the app added a row for them at each sign-out.
  database.getColumn(`SELECT pk FROM ${TABLES.USER} WHERE pk <> ${GUEST_ID}`);

/**
 * Migrates a database of the oldest versions of the app, unless that succeeded at launch. Throws an
 * error if the disk is full, so that the database isn't opened: unsent answers in the old tables
 * would otherwise be lost. Other errors are only logged, because trying again may never help.
 */
async function migrateAgain(database: Database, learnerId: number): Promise<void> {
  try {
    await migrateOldTables(database, learnerId);
  } catch (error) {
    if (isDiskFull(error)) throw error;
    LogFactory.getOuter().error(`Migrating old tables failed: ${error}`, [LogTag.MIGRATION]);
  }
}

/** Returns the owner of a database whose migration from the oldest versions of the app has failed. */
async function findUnmigratedOwner(
  database: Database,
  learnerId: number,
): Promise<number | undefined> {
  const table = OLD_LEARNER_TABLES.USER;
  if (!(await new DatabaseTableManager(database).isExists(table))) return undefined;
  return database.getValue(
    `SELECT pk FROM ${table} WHERE pk <> ${GUEST_ID} ORDER BY pk = ? DESC LIMIT 1`,
    [oldOwnerOr(learnerId) ?? null],
  );
}

const hasOthersWords = async (database: Database, learnerId: number): Promise<boolean> =>
  Boolean(
    await database.getValue(`SELECT EXISTS (SELECT 1 FROM ${TABLES.VOCAB} WHERE user <> ?)`, [
      learnerId,
    ]),
  );

/** Whether the database has changes of this learner that haven't been sent to the server. */
export async function isAnythingWaiting(database: Database, learnerId: number): Promise<boolean> {
  if (await hasStashedRows(database, learnerId)) return true;
  const [owner] = await findOwners(database);
  return owner === learnerId && (await findUnsent(database)).length > 0;
}

/**
 * Prepares the database for a learner by removing everyone else's data, which this learner must
 * neither see nor send. A sign-out leaves data in the databases of other languages, and also in the
 * current one if it has unsent changes. Data with unsent changes is set aside, and restored when
 * its owner signs in again.
 */
export async function assignDatabaseTo(
  database: Database,
  learnerId = storedUserId(),
): Promise<void> {
  if (learnerId === undefined) return;
  await migrateAgain(database, learnerId);
  const owners = await findOwners(database);
  if (!owners.length) {
    const owner = await findUnmigratedOwner(database, learnerId);
    if (owner !== undefined) owners.push(owner);
  }
  const other = owners.find((owner) => owner !== learnerId);
  // Answers and words can still be saved after a sign-out has emptied the database.
  const isNobodys =
    !owners.length &&
    ((await findUnsent(database)).length > 0 || (await hasOthersWords(database, learnerId)));
  if (other === undefined && !isNobodys && !(await hasStashedRows(database, learnerId))) return;
  await database.inTransaction(async () => {
    if (other !== undefined && (await findUnsent(database)).length)
      await stashRows(database, other);
    else if (other !== undefined || isNobodys) await clearLearnerRows(database);
    await restoreRows(database, learnerId);
  });
}
