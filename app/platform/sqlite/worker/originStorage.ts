import { fileAt, removeAt } from "../../files/originFiles";
import type { Storage, StoredFile } from "../engine/storage";

/** Only workers have these; the page's types leave them out. */
interface AccessHandle {
  read(into: Uint8Array, options: { at: number }): number;
  write(from: Uint8Array, options: { at: number }): number;
  truncate(size: number): void;
  getSize(): number;
  flush(): void;
  close(): void;
}

interface Held {
  handle: AccessHandle;
  users: number;
}

const heldFiles = new Map<string, Held>();

function handleAt(path: string): AccessHandle {
  const held = heldFiles.get(path);
  if (!held) throw new Error(`"${path}" is not open.`);
  return held.handle;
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
  heldFiles.set(path, { handle: await file.createSyncAccessHandle(), users: 1 });
}

/** True when nobody uses the file any more. */
function release(path: string): boolean {
  const held = heldFiles.get(path);
  if (!held) return false;
  held.users -= 1;
  if (held.users > 0) return false;
  held.handle.close();
  return heldFiles.delete(path);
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
  open(path) {
    const handle = handleAt(path);
    return {
      read: (into, at) => handle.read(into, { at }),
      write(from, at) {
        if (handle.write(from, { at }) < from.length) throw new Error("The storage is full.");
      },
      truncate: (size) => handle.truncate(size),
      size: () => handle.getSize(),
      flush: () => handle.flush(),
      close() {},
    } satisfies StoredFile;
  },
  exists: (path) => (heldFiles.get(path)?.handle.getSize() ?? 0) > 0,
  delete: (path) => handleAt(path).truncate(0),
};
