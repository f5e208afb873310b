/*
 * Gives the app its directories and file operations on top of the platform's functions. Most
 * methods only pass the call on. `move` and `download` work through a temporary file next to the
 * target, so that a failure leaves the old target in place. Failures reject the promise, except in
 * `putStringIntoFile`, which logs them.
 */
import { files } from "@/platform/files";
import type { DownloadOptions } from "@/platform/files/types";
import type { OuterLog } from "../logging/OuterLog";
import { bytesOfBase64 } from "./bytesOfBase64";

export enum SystemDirectoryType {
  BUNDLE = "SystemDirectoryTypeBUNDLE",
  CACHE = "SystemDirectoryTypeCACHE",
  DOCUMENT = "SystemDirectoryTypeDOCUMENT",
  LIBRARY = "SystemDirectoryTypeLIBRARY",
}

/**
 * Replaces only the first "cache": "/data/cache/app.cache/" becomes "/data/files/app.cache/".
 * Without a cache directory the result is undefined.
 */
const libraryDirectory = () => files.directories.cache?.replace("cache", "files");

/**
 * Holds functions instead of paths, so that the directories are looked up at each call and not
 * when the module loads.
 */
const DIRECTORIES: Record<SystemDirectoryType, () => string | undefined> = {
  [SystemDirectoryType.BUNDLE]: () => files.directories.bundle,
  [SystemDirectoryType.CACHE]: () => files.directories.cache,
  [SystemDirectoryType.DOCUMENT]: () => files.directories.document,
  [SystemDirectoryType.LIBRARY]: libraryDirectory,
};

const HTTP_OK = 200;

/**
 * Lets callers tell an answer other than 200, whose status it carries, from a broken connection.
 */
export class RefusedDownload extends Error {
  constructor(readonly status: number) {
    super(`The server answered a download with status ${status}`);
  }
}

/**
 * Outside the class, so that downloads from different instances get different numbers too.
 */
let downloads = 0;

/** Reads and writes files in the app's own directories. */
export class FileSystem {
  constructor(private readonly logger?: Pick<OuterLog, "log" | "error">) {}

  /** The returned path ends with "/". */
  getSystemDirectory(type: SystemDirectoryType): string | undefined {
    return DIRECTORIES[type]?.();
  }

  exists(path: string): Promise<boolean> {
    return files.exists(path);
  }

  createDirectory(path: string, _options?: { setIosNoBackup?: boolean }): Promise<void> {
    return files.createDirectory(path);
  }

  async getFileStringContent(path: string): Promise<string | undefined> {
    // Undefined means that there is no file, while an empty file gives an empty text.
    return (await files.exists(path)) ? files.readText(path) : undefined;
  }

  /** Returns names, not paths. */
  getFilesInDirectory(path: string): Promise<string[]> {
    return files.list(path);
  }

  getFileSize(path: string): Promise<number> {
    return files.size(path);
  }

  copy(from: string, to: string): Promise<void> {
    return files.copy(from, to);
  }

  copyAsset(asset: string, to: string): Promise<void> {
    return files.copyAsset(asset, to);
  }

  /** Replaces an existing file at the target, but keeps it if the move fails. */
  async move(from: string, to: string): Promise<boolean> {
    // Comes first, because otherwise the target would be moved aside for nothing.
    if (!(await files.exists(from))) throw new Error(`There is no file to move: ${from}`);
    // Without this, the file would be moved aside as its own target and then be missing as the
    // source.
    if (from === to) return true;
    // Moving "new" onto an existing "old" takes three steps: "old" becomes "old.replaced", "new"
    // becomes "old", and "old.replaced" is deleted.
    const replaced = `${to}.replaced`;
    const isReplacing = await files.exists(to);
    if (isReplacing) await files.move(to, replaced);
    try {
      await files.move(from, to);
    } catch (error) {
      // Puts the old target back before the caller sees the error.
      if (isReplacing) await files.move(replaced, to);
      throw error;
    }
    // Only now is the new file in place, so the old one is no longer needed.
    if (isReplacing) await files.delete(replaced);
    return true;
  }

  delete(path: string): Promise<void> {
    return files.delete(path);
  }

  /** Creates the target only after the whole file has been downloaded successfully. */
  async download(address: string, to: string, options?: DownloadOptions): Promise<void> {
    // Several pages may download the same file at the same time.
    const partial = `${to}.download${++downloads}`;
    // Two downloads to "file" write to names such as "file.download1" and "file.download2", so
    // neither overwrites the other's data. The one that finishes last provides the final file.
    const status = await files.download(address, partial, options);
    if (status === HTTP_OK) await files.move(partial, to);
    else {
      // The partial file may hold the text of an error page, so it must not become the target.
      await files.delete(partial);
      throw new RefusedDownload(status);
    }
  }

  /** Appends the text to a file. Never throws, because logs are written with this method. */
  async putStringIntoFile(path: string, text: string): Promise<void> {
    try {
      await files.appendText(path, text);
    } catch (error) {
      // Anything can be thrown in JavaScript, so a value that isn't an `Error` is logged itself.
      const reason = error instanceof Error ? error.message : error;
      this.logger?.error(`Error saving logs: ${JSON.stringify(reason)}`);
    }
  }

  async writeBufferToFile(
    base64: string,
    path: string,
    onProgress?: (percentage: number) => void,
  ): Promise<void> {
    // Without a listener, progress isn't logged either.
    const report = (percentage: number, message: string) => {
      if (!onProgress) return;
      onProgress(percentage);
      this.logger?.log(`${message}: ${percentage}%`);
    };
    // The percentages mark steps, not amounts of data: 0 before decoding, 50 before writing and
    // 100 once the file is written. If writing fails, 100 is never reported.
    report(0, "Starting to write buffer to file");
    const bytes = bytesOfBase64(base64);
    report(50, "Buffer conversion complete");
    await files.writeBytes(path, bytes);
    report(100, "File writing complete");
  }
}
