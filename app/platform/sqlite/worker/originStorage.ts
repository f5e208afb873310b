import { existsAt, fileAt, removeAt } from "../../files/originFiles";
import type { Storage, StoredFile } from "../engine/storage";
import { type AccessHandle, gatherWrites } from "./gatherWrites";

interface Held {
  stored: StoredFile;
  users: number;
}

const heldFiles = new Map<string, Held>();

const LOOK_AFTER_MS = 4 * 60_000;

/**
 * Private windows forget all files ten minutes after the last one was looked up by its name, also
 * those that are open and in use.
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

/** True when nobody uses the file any more. */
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

/** The engine can't wait for a file to open: a database and its journal are opened before. */
export async function holdDatabase(path: string): Promise<void> {
  const both = await Promise.allSettled([hold(path, false), hold(journalOf(path), true)]);
  for (const result of both) if (result.status === "rejected") throw result.reason;
}

export async function releaseDatabase(path: string): Promise<void> {
  release(path);
  if (release(journalOf(path))) await removeAt(journalOf(path));
}

/** A held journal can't be removed: an empty one counts as none. */
export const originStorage: Storage = {
  open: (path) => ({ ...storedAt(path), close() {} }),
  exists: (path) => (heldFiles.get(path)?.stored.size() ?? 0) > 0,
  delete: (path) => storedAt(path).truncate(0),
};
