import { existsAt, fileAt, removeAt } from "../../files/opfsFiles";
import type { Storage, StoredFile } from "../engine/storage";
import { type AccessHandle, gatherWrites } from "./gatherWrites";

interface Held {
  stored: StoredFile;
  users: number;
}

const heldFiles = new Map<string, Held>();

const LOOK_AFTER_MS = 4 * 60_000;

/**
 * In private windows, browsers delete all files ten minutes after the last one was looked up by
 * name, even if they are open. So look them up regularly.
 */
setInterval(() => {
  void Promise.allSettled([...heldFiles.keys()].map(existsAt));
}, LOOK_AFTER_MS);

function storedAt(path: string): StoredFile {
  const held = heldFiles.get(path);
  if (!held) throw new Error(`"${path}" is not open.`);
  return held.stored;
}

async function hold(path: string, create: boolean): Promise<void> {
  const held = heldFiles.get(path);
  if (held) {
    held.users += 1;
    return;
  }
  const file = (await fileAt(path, create)) as unknown as {
    createSyncAccessHandle(): Promise<AccessHandle>;
  };
  heldFiles.set(path, { stored: gatherWrites(await file.createSyncAccessHandle()), users: 1 });
}

/** Ends one use of the file. Returns true if that closed it. */
function release(path: string): boolean {
  const held = heldFiles.get(path);
  if (!held) return false;
  held.users -= 1;
  if (held.users > 0) return false;
  heldFiles.delete(path);
  held.stored.close();
  return true;
}

const journalOf = (path: string) => `${path}-journal`;

/** Opens a database and its journal in advance, because SQLite can't wait until a file is open. */
export async function holdDatabase(path: string): Promise<void> {
  const both = await Promise.allSettled([hold(path, false), hold(journalOf(path), true)]);
  for (const result of both) if (result.status === "rejected") throw result.reason;
}

export async function releaseDatabase(path: string): Promise<void> {
  release(path);
  if (release(journalOf(path))) await removeAt(journalOf(path));
}

/** An open journal can't be deleted, so it is emptied instead, and empty files count as missing. */
export const opfsStorage: Storage = {
  open: (path) => ({ ...storedAt(path), close() {} }),
  exists: (path) => (heldFiles.get(path)?.stored.size() ?? 0) > 0,
  delete: (path) => storedAt(path).truncate(0),
};
