import { storedUserId } from "@/auth/user/storedUserId";
import { sqlite } from "@/platform/sqlite";

/** Evaluated before all else: a signed-in learner waits for nothing longer than for the database. */
if (storedUserId() !== undefined) sqlite.warmUp();
