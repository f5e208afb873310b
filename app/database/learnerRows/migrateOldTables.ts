import { DateManager } from "@/core/helpers/DateManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { GUEST_ID } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { ANSWER_LISTS, entityKindNumber } from "../changeLog/entityKindNumbers";
import type { Database } from "../Database";
import { OLD_LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

/**
 * Storage key: the ID of the user who was signed in when the app was updated from its oldest
 * version (-1: nobody). Not deleted at sign-out.
 */
export const OLD_USER_KEY = "oldest_version_user_id";

/**
 * If several people used the device, databases belong to the one who was signed in at the update.
 */
export const oldOwnerOr = (learnerId: number | undefined): number | undefined =>
  StorageFactory.getDefault().getNumber(OLD_USER_KEY) || learnerId;

const EMPTIED_TABLES = [TABLES.DOWNLOADED, TABLES.PROGRESS];
/** While one of these tables exists, the database hasn't been migrated. */
const DROPPED_TABLES = [
  "QVPoster",
  "QVSpeechAudio",
  "Dialogue_viewed",
  "Quiz_started",
  OLD_LEARNER_TABLES.USER,
];

async function hasOldTables(database: Database): Promise<boolean> {
  const places = DROPPED_TABLES.map(() => "?");
  const sql = `SELECT COUNT(*) FROM sqlite_master WHERE type = 'table' AND name IN (${places})`;
  return Boolean(await database.getValue(sql, DROPPED_TABLES));
}

async function columnsOf(database: Database, table: string): Promise<string[]> {
  const fields = await new DatabaseTableManager(database).getTableFields(table);
  return fields.map(({ name }) => name.toLowerCase());
}

/**
 * Copies the row of the database's owner and deletes all others: a database that also belongs to
 * someone else is emptied when it is opened.
 */
async function copyLearner(database: Database, learnerId: number | undefined): Promise<void> {
  const oldTable = OLD_LEARNER_TABLES.USER;
  const known = await columnsOf(database, TABLES.USER);
  const columns = (await columnsOf(database, oldTable)).filter((name) => known.includes(name));
  if (columns.includes("pk"))
    await database.execute(
      `INSERT OR IGNORE INTO ${TABLES.USER} (${columns}) SELECT ${columns} FROM ${oldTable}`,
    );
  const ownerId = oldOwnerOr(learnerId) ?? null;
  await database.execute(
    `DELETE FROM ${TABLES.USER} WHERE pk <> ? AND ? IN (SELECT pk FROM ${TABLES.USER})`,
    [ownerId, ownerId],
  );
}

/**
 * Adds the answers that the server hasn't received to the change log. Otherwise, they would only be
 * sent once the learner opens this language, and deleted if another learner opens it first.
 * `source` is the part of the query after the columns.
 */
async function logUnsentAnswers(database: Database, source: string): Promise<void> {
  const now = new DateManager().currentTimestamp();
  // The log needs the state of each item before the answer. It is unknown, so the current state is
  // used: if another device has changed the item, no answer is counted twice.
  const state = `json_object('l1_correct_quiz', l1_corr_quiz, 'l1_incorrect_quiz', l1_incorr_quiz,
    'l2_correct_quiz', l2_corr_quiz, 'l2_incorrect_quiz', l2_incorr_quiz, 'last_answer', last_answer)`;
  // A date in the future comes from a wrong clock and counts as 0.
  const lastSync = `SELECT min(iif(lastfluencysync <= ${now}, lastfluencysync, 0))
    FROM ${TABLES.USER} WHERE pk <> ${GUEST_ID}`;
  await database.execute(
    `INSERT INTO ${TABLES.OFFLINE_LIST} (listtype, obj_id, additional, entitytype, flag, date)
     SELECT iif(definition IS NULL, '${ANSWER_LISTS.caption}', '${ANSWER_LISTS.word}'),
       ifnull(definition, caption), ${state}, ${entityKindNumber("answer")}, 1, ${now}
     ${source} AND max(ifnull(last_answer, 0), ifnull(alknadddate, 0)) >= (${lastSync})`,
  );
}

/**
 * Copies the answers to the new table and drops the old one. If their columns differ, keeps the old
 * one, because its rows may exist nowhere else.
 */
async function copyAnswers(database: Database): Promise<void> {
  const oldTable = OLD_LEARNER_TABLES.FLUENCY;
  const oldColumns = await columnsOf(database, oldTable);
  if (!oldColumns.length) return;
  if (String(oldColumns) !== String(await columnsOf(database, TABLES.FLUENCY))) {
    LogFactory.getOuter().error(`${oldTable} can't be copied`, [LogTag.MIGRATION]);
    return;
  }
  // Skips answers that are already in the new table. They may have other keys.
  const columns = oldColumns.filter((name) => name !== "pk");
  const subject = "ifnull(definition, 0), ifnull(caption, 0)";
  const source = `FROM ${oldTable}
    WHERE (${subject}) NOT IN (SELECT ${subject} FROM ${TABLES.FLUENCY})`;
  await logUnsentAnswers(database, source);
  await database.execute(
    `INSERT OR IGNORE INTO ${TABLES.FLUENCY} (${columns}) SELECT ${columns} ${source}`,
  );
  await database.execute(`DROP TABLE ${oldTable}`);
}

/**
 * Migrates a database of the oldest Android versions, unless that has been done. If anything fails,
 * such as on a full disk, nothing is changed. `isOld` means that it has just been moved from its
 * old place.
 */
export async function migrateOldTables(
  database: Database,
  learnerId: number | undefined,
  isOld = false,
): Promise<void> {
  if (!isOld && !(await hasOldTables(database))) return;
  await database.inTransaction(async () => {
    await copyLearner(database, learnerId);
    await copyAnswers(database);
    for (const table of EMPTIED_TABLES) await database.execute(`DELETE FROM ${table}`);
    for (const table of DROPPED_TABLES) await database.execute(`DROP TABLE IF EXISTS ${table}`);
  });
}
