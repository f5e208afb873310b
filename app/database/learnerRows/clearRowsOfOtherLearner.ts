import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import type { Database } from "../Database";
import { TABLES } from "../schema/TABLES";
import { clearLearnerRows } from "./clearLearnerRows";

const NOBODY = -1;
/** Owns nothing, though earlier versions left it a row at each sign-out. */
const GUEST = 0;

/**
 * A sign-out empties only the file that is open. The others keep the learner's rows, for the day on
 * which the same learner comes back; anybody else must neither see them nor send them to the server.
 */
export async function clearRowsOfOtherLearner(
  database: Database,
  learnerId = StorageFactory.getDefault().getNumber(STORAGE_KEYS.USER.ID, NOBODY),
): Promise<void> {
  if (learnerId === NOBODY) return;
  const owners = await database.getColumn<number>(`SELECT pk FROM ${TABLES.USER}`);
  if (owners.some((owner) => owner !== learnerId && owner !== GUEST))
    await clearLearnerRows(database);
}
