import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";
import { moveDatabase } from "./moveDatabase";

/**
 * SQLite's messages about damaged files, on all platforms. A full disk isn't damage: the messages
 * are "disk is full" or "disk I/O error".
 */
const DAMAGE =
  /file is not a database|unsupported file format|disk image is malformed|malformed database schema/i;

export const isDamage = (failure: unknown): boolean => DAMAGE.test(String(failure));

/**
 * Where a damaged file is kept until a new one is downloaded, which takes over the learners' data.
 */
export const damagedPathOf = (path: string) => `${path}.damaged`;

/** If the error says that the file is damaged, moves it away, so that it is downloaded again. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!isDamage(failure) || !(await files.exists(path))) return;
  await moveDatabase(path, damagedPathOf(path));
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
