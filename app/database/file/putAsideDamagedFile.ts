import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";
import { moveDatabase } from "./moveDatabase";

/** The engine's words for it, on all devices. Of a full disk it says "disk is full" or "disk I/O error". */
const DAMAGE =
  /file is not a database|unsupported file format|disk image is malformed|malformed database schema/i;

export const isDamage = (failure: unknown): boolean => DAMAGE.test(String(failure));

/** There a damaged file waits for the next one, which takes over what learners did in it. */
export const damagedPathOf = (path: string) => `${path}.damaged`;

/** The pair counts as missing then, and its file is downloaded again. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!isDamage(failure) || !(await files.exists(path))) return;
  await moveDatabase(path, damagedPathOf(path));
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
