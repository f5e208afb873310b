import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID } from "@/core/session/User";
import type { Database } from "../Database";
import { TABLES } from "../schema/TABLES";
import { clearLearnerRows } from "./clearLearnerRows";
import { findUnsent } from "./findUnsent";
import { bringBack, isAnythingAside, putAside } from "./rowsAside";

/**
 * A sign-out leaves rows in the files of other languages, and in the open one what the server hasn't
 * heard of. Anybody else who signs in must neither see them nor send them: after this, the file holds
 * rows of this learner alone. What isn't sent yet waits aside for its learner.
 */
export async function admitLearner(database: Database, learnerId = storedUserId()): Promise<void> {
  if (learnerId === undefined) return;
  const owners = await database.getColumn<number>(`SELECT pk FROM ${TABLES.USER}`);
  // The guest owns nothing, though earlier versions left it a row at each sign-out.
  const other = owners.find((owner) => owner !== learnerId && owner !== GUEST_ID);
  if (other === undefined && !(await isAnythingAside(database, learnerId))) return;
  await database.inTransaction(async () => {
    if (other !== undefined) {
      if ((await findUnsent(database)).length) await putAside(database, other);
      else await clearLearnerRows(database);
    }
    await bringBack(database, learnerId);
  });
}
