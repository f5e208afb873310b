/*
 * Maps the app's file interface onto real directories below `root`, using Node's synchronous calls
 * inside async functions, so a failing call rejects its promise instead of throwing at the caller.
 * Setting up creates the directories and plants the neighbour file before anything can be
 * unpacked. Only `download` really waits, for the `send` it was given.
 */
import * as fs from "node:fs";
import path from "node:path";
import type { Files } from "@/platform/files/types";
import type { Http } from "@/platform/http/types";

/**
 * A file outside the unpacked archives. Damaged archives contain the path `../neighbour.json`,
 * which the app must refuse.
 */
export const NEIGHBOUR = "neighbour.json";

/** A device's files. Access is synchronous, so that runs don't depend on the speed of the disk. */
export function immediateFiles(root: string, send: Http["send"]): Files {
  const directory = (name: string) => {
    // With `recursive`, an existing directory is no error and keeps its files.
    fs.mkdirSync(path.join(root, name), { recursive: true });
    // The final slash lets callers append a file name directly.
    return `${path.join(root, name)}/`;
  };
  directory("files");
  const cache = directory("cache");
  fs.writeFileSync(path.join(cache, NEIGHBOUR), "[]");
  return {
    directories: {
      bundle: directory("bundle"),
      cache,
      document: directory("document"),
    },
    exists: async (file) => fs.existsSync(file),
    createDirectory: async (file) => void fs.mkdirSync(file, { recursive: true }),
    readText: async (file) => fs.readFileSync(file, "utf8"),
    // Reads the whole file first; `end` is exclusive, so 2 and 5 give three bytes.
    readBytes: async (file, start, end) => fs.readFileSync(file).subarray(start, end),
    list: async (file) => fs.readdirSync(file),
    size: async (file) => fs.statSync(file).size,
    copy: async (from, to) => fs.copyFileSync(from, to),
    copyAsset: async () => {
      throw new Error("Nothing is packaged with the program");
    },
    move: async (from, to) => fs.renameSync(from, to),
    delete: async (file) => fs.rmSync(file, { recursive: true }),
    async download(url, file) {
      const { status, bytes } = await send(url, { method: "GET" });
      // The body is written whatever the status, so after a 404 the file holds the error response.
      fs.writeFileSync(file, bytes);
      return status;
    },
    appendText: async (file, text) => fs.appendFileSync(file, text),
    writeText: async (file, text) => fs.writeFileSync(file, text),
    writeBytes: async (file, bytes) => fs.writeFileSync(file, bytes),
    addressOf: async (file) => file,
  };
}
