import { unzipSync } from "fflate";
import { timers } from "../timers";

export type ZipEntries = Record<string, Uint8Array>;

const BYTES_WITHOUT_PAUSE = 250_000;

/** Files that are unpacked together. */
function groupsOf(archive: Uint8Array): Set<string>[] {
  const groups: Set<string>[] = [];
  let room = 0;
  unzipSync(archive, {
    filter({ name, originalSize }) {
      if (room <= 0) {
        groups.push(new Set());
        room = BYTES_WITHOUT_PAUSE;
      }
      groups.at(-1)?.add(name);
      room -= originalSize;
      return false;
    },
  });
  return groups;
}

/**
 * A whole archive at once would hold the screen for seconds. Names come from outside: whoever writes
 * them to files checks where they lead.
 */
export async function unzip(archive: Uint8Array): Promise<ZipEntries> {
  const entries: ZipEntries = {};
  for (const names of groupsOf(archive)) {
    Object.assign(entries, unzipSync(archive, { filter: ({ name }) => names.has(name) }));
    await timers.pause();
  }
  return entries;
}
