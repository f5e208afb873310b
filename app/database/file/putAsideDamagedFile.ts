import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { files } from "@/platform/files";
import { journalsOf } from "@/platform/files/journals";

const DAMAGE = /file is not a database|disk image is malformed/i;

/** There a damaged file waits for the next one, which takes over what learners did in it. */
export const damagedPathOf = (path: string) => `${path}.damaged`;

/** The pair counts as missing then, and its file is downloaded again. */
export async function putAsideDamagedFile(path: string, failure: unknown): Promise<void> {
  if (!DAMAGE.test(String(failure))) return;
  const aside = damagedPathOf(path);
  // In the journals of an application that was killed are the latest rows.
  const moves = [
    [path, aside],
    ...journalsOf(path).map((from, index) => [from, journalsOf(aside)[index]]),
  ];
  for (const [from = "", to = ""] of moves)
    if (await files.exists(from)) await files.move(from, to);
  LogFactory.getOuter().error("A damaged database was put aside", [LogTag.DATABASE]);
}
