import { attempt } from "@/core/logging/attempt";
import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID } from "@/core/session/User";
import type { Database } from "../Database";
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
 * Returns the owner of a database whose migration from the oldest versions of the app has failed,
 * for example on a full phone.
 */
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
  // The migration at launch may have failed, for example on a full phone.
  await attempt("Migrating old tables", () => migrateOldTables(database, learnerId));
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
