import { Directory, File, FileMode, Paths } from "expo-file-system";
import { downloadTo } from "./download";
import { journalsOf } from "./journals";
import type { Files } from "./types";

const SCHEME = "file://";

/** Callers use plain paths, but the device needs URIs, in which some characters are escaped. */
const uriOf = (path: string) => SCHEME + path.split("/").map(encodeURIComponent).join("/");
const pathOf = (uri: string) => decodeURIComponent(uri.replace(SCHEME, ""));

const infoOf = (path: string) => Paths.info(uriOf(path));

/**
 * Throws if there is nothing at the path. Without this check, the device treats some missing files
 * as empty.
 */
function entryAt(path: string): File | Directory {
  const { exists, isDirectory } = infoOf(path);
  if (!exists) throw new Error(`Nothing lies at "${path}".`);
  return isDirectory ? new Directory(uriOf(path)) : new File(uriOf(path));
}

function fileAt(path: string): File {
  const entry = entryAt(path);
  if (entry instanceof File) return entry;
  throw new Error(`"${path}" is a directory.`);
}

async function remove(path: string): Promise<void> {
  entryAt(path).delete();
}

async function move(from: string, to: string): Promise<void> {
  const file = fileAt(from);
  for (const journal of journalsOf(to)) if (infoOf(journal).exists) await remove(journal);
  await file.move(new File(uriOf(to)), { overwrite: true });
}

function openNew(path: string) {
  const file = new File(uriOf(path));
  file.create({ overwrite: true });
  return { file, handle: file.open(FileMode.WriteOnly) };
}

/**
 * Writes with a handle, because `write` reports no error if the device is full. The file is only
 * moved to its path at the end, so that it is never incomplete there, even if the app is closed
 * meanwhile.
 */
async function writeBytes(path: string, bytes: Uint8Array): Promise<void> {
  const { file, handle } = openNew(`${path}.part`);
  try {
    handle.writeBytes(bytes);
  } catch (error) {
    file.delete();
    throw error;
  } finally {
    handle.close();
  }
  // Synchronous, because other code may write to the same file meanwhile.
  file.moveSync(new File(uriOf(path)), { overwrite: true });
}

async function readBytes(path: string, start = 0, end?: number): Promise<Uint8Array> {
  const file = fileAt(path);
  if (start === 0 && end === undefined) return file.bytes();
  const handle = file.open(FileMode.ReadOnly);
  try {
    handle.offset = start;
    return handle.readBytes(Math.max((end ?? file.size) - start, 0));
  } finally {
    handle.close();
  }
}

export const files: Files = {
  directories: {
    bundle: Paths.bundle.uri,
    cache: pathOf(Paths.cache.uri),
    document: pathOf(Paths.document.uri),
  },
  exists: async (path) => infoOf(path).exists,
  createDirectory: async (path) =>
    new Directory(uriOf(path)).create({ intermediates: true, idempotent: true }),
  readText: async (path) => fileAt(path).text(),
  readBytes,
  async list(path) {
    const entry = entryAt(path);
    if (!(entry instanceof Directory)) return [];
    // Faster than `list`, which creates an object for each file. There may be thousands.
    return entry.listAsRecords().map(({ uri }) => pathOf(uri).split("/").findLast(Boolean) ?? "");
  },
  size: async (path) => fileAt(path).size,
  copy: async (from, to) => fileAt(from).copy(new File(uriOf(to)), { overwrite: true }),
  copyAsset: async (asset, to) =>
    new File(Paths.bundle, asset).copy(new File(uriOf(to)), { overwrite: true }),
  move,
  delete: remove,
  download: downloadTo({
    create(path) {
      const { handle } = openNew(path);
      return { write: (piece) => handle.writeBytes(piece), close: () => handle.close() };
    },
    move,
    delete: remove,
  }),
  appendText: async (path, text) => new File(uriOf(path)).write(text, { append: true }),
  writeText: async (path, text) => new File(uriOf(path)).write(text),
  writeBytes,
  addressOf: async (path) => uriOf(path),
};
