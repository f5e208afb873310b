import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";
import { moveDatabase } from "./moveDatabase";

/**
 * The messages with which SQLite reports that a file is damaged. The messages about a full disk,
 * "disk is full" and "disk I/O error", aren't included.
 */
const DAMAGE =
  /file is not a database|unsupported file format|disk image is malformed|malformed database schema/i;

export const isDamage = (failure: unknown): boolean => DAMAGE.test(String(failure));

/**
 * Where a damaged file is kept until a new one is downloaded, which takes over the learners' data.
 */
export const damagedPathOf = (path: string) => `${path}.damaged`;

/** Moves the file away if the error says that it is damaged. The app then downloads a new one. */
export async function quarantineDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!isDamage(failure) || !(await files.exists(path))) return;
  await moveDatabase(path, damagedPathOf(path));
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
