import { unzipSync, zipSync } from "fflate";

export type ZipEntries = Record<string, Uint8Array>;

/** Names come from outside: whoever writes them to files checks where they lead. */
export const unzip = (archive: Uint8Array): ZipEntries => unzipSync(archive);

export const zip = (entries: ZipEntries): Uint8Array => zipSync(entries);
