import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";

const DAMAGE = /file is not a database|disk image is malformed/i;

/** The pair counts as missing then, and its file is downloaded again. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!DAMAGE.test(String(failure))) return;
  if (await files.exists(path)) await files.move(path, `${path}.damaged`);
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
