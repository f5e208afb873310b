import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";
import { moveDatabase } from "./moveDatabase";

const DAMAGE = /file is not a database|disk image is malformed/i;

/** There a damaged file waits for the next one, which takes over what learners did in it. */
export const damagedPathOf = (path: string) => `${path}.damaged`;

/** The pair counts as missing then, and its file is downloaded again. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!DAMAGE.test(String(failure)) || !(await files.exists(path))) return;
  await moveDatabase(path, damagedPathOf(path));
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
