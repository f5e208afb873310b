import { createWriteStream, mkdirSync, mkdtempSync, readdirSync, rmSync } from "node:fs";
import {
  access,
  appendFile,
  copyFile,
  mkdir,
  readdir,
  readFile,
  rename,
  rm,
  stat,
  writeFile,
} from "node:fs/promises";
import { tmpdir, userInfo } from "node:os";
import { join } from "node:path";
import { pipeline } from "node:stream/promises";
import { pathToFileURL } from "node:url";
import { stream } from "../http/overFetch";
import { network } from "../network/index.node";
import type { Files } from "./types";

const names = { bundle: "bundle", cache: "cache", document: "document", files: "files" };
const directories: Files["directories"] = {};

export const files = {
  directories,
  exists: (path) =>
    access(path).then(
      () => true,
      () => false,
    ),
  createDirectory: async (path) => void (await mkdir(path, { recursive: true })),
  readText: (path) => readFile(path, "utf8"),
  readBytes: async (path) => new Uint8Array(await readFile(path)),
  list: (directory) => readdir(directory),
  size: async (path) => (await stat(path)).size,
  copy: copyFile,
  copyAsset: (asset, to) => copyFile(`${directories.bundle}${asset}`, to),
  move: rename,
  delete: (path) => rm(path, { recursive: true }),
  async download(url, path, options) {
    if (!(await network.isConnected())) throw new TypeError("Network request failed");
    const partial = `${path}.part`;
    const status = await stream(url, { method: "GET", ...options }, async (answer) => {
      await pipeline(answer.pieces, createWriteStream(partial));
      return answer.status;
    });
    await rename(partial, path);
    return status;
  },
  appendText: (path, text) => appendFile(path, text),
  writeText: (path, text) => writeFile(path, text),
  writeBytes: (path, bytes) => writeFile(path, bytes),
  addressOf: async (path) => pathToFileURL(path).href,
} satisfies Files;

const roots = join(tmpdir(), `qolvera-${userInfo().username}`);

function isRunning(processId: number): boolean {
  try {
    return process.kill(processId, 0);
  } catch {
    return false;
  }
}

/** Test runners end their processes without notice, so the next one clears up after them. */
function freshRoot(): string {
  mkdirSync(roots, { recursive: true });
  for (const name of readdirSync(roots)) {
    if (!isRunning(Number.parseInt(name, 10)))
      rmSync(join(roots, name), { recursive: true, force: true });
  }
  return mkdtempSync(join(roots, `${process.pid}-`));
}

/**
 * Starts with empty directories, or goes on with those of an earlier launch. Gives the root,
 * in which "cache", "files", "document" and "bundle" lie side by side.
 */
export function holdFiles(root = freshRoot()): string {
  for (const name of Object.values(names)) mkdirSync(join(root, name), { recursive: true });
  directories.bundle = `${join(root, names.bundle)}/`;
  directories.cache = `${join(root, names.cache)}/`;
  directories.document = `${join(root, names.document)}/`;
  return root;
}

holdFiles();
