import { appendFileSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync } from "node:fs";
import {
  access,
  copyFile,
  mkdir,
  open,
  readdir,
  readFile,
  rm,
  stat,
  writeFile,
} from "node:fs/promises";
import { tmpdir, userInfo } from "node:os";
import { join } from "node:path/posix";
import { pathToFileURL } from "node:url";
import { network } from "../network/index.node";
import { downloadTo } from "./download";
import { journalsOf } from "./journals";
import type { Files } from "./types";

const directories: Files["directories"] = {};

const remove = (path: string) => rm(path, { recursive: true });

async function move(from: string, to: string): Promise<void> {
  await access(from);
  await Promise.all(journalsOf(to).map((journal) => rm(journal, { force: true })));
  // Synchronous, because Windows refuses simultaneous moves to the same path.
  renameSync(from, to);
}

async function readBytes(path: string, start = 0, end?: number): Promise<Uint8Array> {
  const file = await open(path);
  try {
    const length = Math.max((end ?? (await file.stat()).size) - start, 0);
    const { bytesRead, buffer } = await file.read(new Uint8Array(length), 0, length, start);
    return buffer.subarray(0, bytesRead);
  } finally {
    await file.close();
  }
}

const download = downloadTo({
  async create(path) {
    const file = await open(path, "w");
    return { write: (piece) => file.appendFile(piece), close: () => file.close() };
  },
  move,
  delete: remove,
});

export const files: Files = {
  directories,
  exists: (path) =>
    access(path).then(
      () => true,
      () => false,
    ),
  createDirectory: async (path) => void (await mkdir(path, { recursive: true })),
  readText: (path) => readFile(path, "utf8"),
  readBytes,
  list: (directory) => readdir(directory),
  size: async (path) => (await stat(path)).size,
  copy: copyFile,
  copyAsset: (asset, to) => copyFile(`${directories.bundle}${asset}`, to),
  move,
  delete: remove,
  async download(url, path, options) {
    if (!(await network.isConnected())) throw new TypeError("Network request failed");
    return download(url, path, options);
  },
  // Synchronous, so that texts are appended in the order of the calls.
  appendText: async (path, text) => appendFileSync(path, text),
  writeText: (path, text) => writeFile(path, text),
  writeBytes: (path, bytes) => writeFile(path, bytes),
  addressOf: async (path) => pathToFileURL(path).href,
};

const roots = join(tmpdir(), `qolvera-${userInfo().username}`);

function isRunning(processId: number): boolean {
  try {
    return process.kill(processId, 0);
  } catch {
    return false;
  }
}

/**
 * Creates an empty directory for this process. Deletes the directories of processes that have
 * ended, because test runners kill processes before they can clean up themselves.
 */
function freshRoot(): string {
  mkdirSync(roots, { recursive: true });
  for (const name of readdirSync(roots)) {
    if (!isRunning(Number.parseInt(name, 10)))
      rmSync(join(roots, name), { recursive: true, force: true, maxRetries: 5 });
  }
  return mkdtempSync(join(roots, `${process.pid}-`));
}

/**
 * Uses empty directories, or those of an earlier launch in `root`. Returns the root, which contains
 * "cache", "files", "document" and "bundle".
 */
export function fakeFiles(root = freshRoot()): string {
  for (const name of ["bundle", "cache", "document", "files"]) {
    mkdirSync(join(root, name), { recursive: true });
  }
  directories.bundle = join(root, "bundle/");
  directories.cache = join(root, "cache/");
  directories.document = join(root, "document/");
  return root;
}

fakeFiles();
