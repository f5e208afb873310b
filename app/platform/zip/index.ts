import { unzipSync } from "fflate";
import { timers } from "../timers";

export type ZipEntries = Record<string, Uint8Array>;

const BYTES_WITHOUT_PAUSE = 250_000;

/** Divides the files of an archive into groups that are unpacked together. */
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
 * Unpacks an archive in several steps, because a single one would block the app for seconds. File
 * names aren't checked: before writing the files, make sure that they stay inside their directory.
 */
export async function unzip(archive: Uint8Array): Promise<ZipEntries> {
  const entries: ZipEntries = {};
  for (const names of groupsOf(archive)) {
    Object.assign(entries, unzipSync(archive, { filter: ({ name }) => names.has(name) }));
    await timers.pause();
  }
  return entries;
}
