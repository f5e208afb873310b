import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID } from "@/core/session/User";
import type { Database } from "../Database";
import { TABLES } from "../schema/TABLES";
import { clearLearnerRows } from "./clearLearnerRows";

/**
 * A sign-out empties only the file that is open. The others keep the learner's rows, for the day on
 * which the same learner comes back; anybody else must neither see them nor send them to the server.
 */
export async function clearRowsOfOtherLearner(
  database: Database,
  learnerId = storedUserId(),
): Promise<void> {
  if (learnerId === undefined) return;
  const owners = await database.getColumn<number>(`SELECT pk FROM ${TABLES.USER}`);
  // The guest owns nothing, though earlier versions left it a row at each sign-out.
  if (owners.some((owner) => owner !== learnerId && owner !== GUEST_ID))
    await clearLearnerRows(database);
}
