import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";

const DAMAGE = /file is not a database|disk image is malformed/i;
/** What the engine keeps beside a database: left there, it would be read into the next one. */
const COMPANIONS = ["", "-wal", "-shm", "-journal"];

/** The pair counts as missing then, and its file is downloaded again at the next sign-in. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!DAMAGE.test(String(failure))) return;
  for (const companion of COMPANIONS) {
    const file = path + companion;
    if (await files.exists(file)) await files.move(file, `${path}.damaged${companion}`);
  }
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
