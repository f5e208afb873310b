import { appendInTurn } from "./appendInTurn";
import { downloadTo, type PieceWriter } from "./download";
import { journalsOf } from "./journals";
import { directoryAt, existsAt, fileAt, isMissing, placeOf, removeAt } from "./opfsFiles";
import type { Files } from "./types";

/** Browsers can move files, but TypeScript's types don't include this yet. */
type Movable = { move(parent: FileSystemDirectoryHandle, name: string): Promise<void> };

const addresses = new Map<string, { url: string; lastModified: number }>();

async function write(path: string, data: FileSystemWriteChunkType, keepExistingData = false) {
  const file = await fileAt(path, true);
  const writable = await file.createWritable({ keepExistingData });
  if (keepExistingData) await writable.seek((await file.getFile()).size);
  await writable.write(data);
  await writable.close();
}

async function removeIfThere(path: string): Promise<void> {
  try {
    await removeAt(path);
  } catch (error) {
    if (!isMissing(error)) throw error;
  }
}

/** Revokes the file's address, because the browser keeps the file in memory until then. */
function forgetAddress(path: string): void {
  const known = addresses.get(path);
  if (known) URL.revokeObjectURL(known.url);
  addresses.delete(path);
}

async function remove(path: string): Promise<void> {
  await removeAt(path);
  forgetAddress(path);
}

const read = async (path: string) => (await fileAt(path)).getFile();

async function move(from: string, to: string): Promise<void> {
  const file = await fileAt(from);
  const { parent, name } = await placeOf(to);
  await Promise.all(journalsOf(to).map(removeIfThere));
  await (file as unknown as Movable).move(parent, name);
}

export const files: Files = {
  directories: { cache: "/cache/", document: "/document/" },
  exists: existsAt,
  createDirectory: async (path) => void (await directoryAt(path, true)),
  readText: async (path) => (await read(path)).text(),
  readBytes: async (path, start, end) =>
    new Uint8Array(await (await read(path)).slice(start, end).arrayBuffer()),
  async list(path) {
    const names: string[] = [];
    for await (const name of (await directoryAt(path)).keys()) names.push(name);
    return names;
  },
  size: async (path) => (await read(path)).size,
  copy: async (from, to) => write(to, await read(from)),
  async copyAsset(asset, to) {
    const response = await fetch(new URL(asset, document.baseURI));
    if (!response.ok) throw new Error(`No packaged file "${asset}".`);
    await write(to, await response.blob());
  },
  move,
  delete: remove,
  download: downloadTo({
    create: async (path) => (await fileAt(path, true)).createWritable() as Promise<PieceWriter>,
    move,
    delete: removeAt,
  }),
  appendText: appendInTurn((path, text) => write(path, text, true)),
  writeText: (path, text) => write(path, text),
  writeBytes: (path, bytes) => write(path, bytes as BufferSource),
  async addressOf(path) {
    const file = await read(path);
    const known = addresses.get(path);
    if (known?.lastModified === file.lastModified) return known.url;
    forgetAddress(path);
    const url = URL.createObjectURL(file);
    addresses.set(path, { url, lastModified: file.lastModified });
    return url;
  },
};
