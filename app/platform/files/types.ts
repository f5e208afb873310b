export interface DownloadOptions {
  signal?: AbortSignal;
  onProgress?: (received: number, total: number | undefined) => void;
  /** In milliseconds. The download fails if no data arrives for this long. */
  longestSilence?: number;
}

/**
 * Paths are absolute and inside one of the directories. Reading, moving, copying or deleting
 * something that doesn't exist throws an error.
 */
export interface Files {
  /**
   * Each path ends with "/". Next to the cache, there is a directory "files" for permanent files.
   */
  directories: { bundle?: string; cache?: string; document?: string };
  exists(path: string): Promise<boolean>;
  /** Also creates missing parent directories. Does nothing if the directory exists. */
  createDirectory(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  /** Reads the whole file, or the bytes from `start` up to, but not including, `end`. */
  readBytes(path: string, start?: number, end?: number): Promise<Uint8Array>;
  /** Returns the names in a directory, not their paths. */
  list(directory: string): Promise<string[]>;
  size(path: string): Promise<number>;
  copy(from: string, to: string): Promise<void>;
  /** Copies a file that is packaged with the app. */
  copyAsset(asset: string, to: string): Promise<void>;
  /** Replaces an existing file at the target, and deletes the SQLite journals next to it. */
  move(from: string, to: string): Promise<void>;
  /** Deletes a file, or a directory with its contents. */
  delete(path: string): Promise<void>;
  /**
   * Writes the response's body to the path, whatever its status is, and returns the status. If the
   * download fails or is canceled, throws and leaves an existing file unchanged.
   */
  download(url: string, path: string, options?: DownloadOptions): Promise<number>;
  appendText(path: string, text: string): Promise<void>;
  writeText(path: string, text: string): Promise<void>;
  writeBytes(path: string, bytes: Uint8Array): Promise<void>;
  /** Returns an address from which players and images can load the file. */
  addressOf(path: string): Promise<string>;
}
