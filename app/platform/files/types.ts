export interface DownloadOptions {
  signal?: AbortSignal;
  onProgress?: (received: number, total: number | undefined) => void;
  /** In milliseconds, until a server that sends nothing is given up. */
  longestSilence?: number;
}

/**
 * Paths are whole paths below one of the directories. Reading, moving, copying or deleting what
 * isn't there throws.
 */
export interface Files {
  /** Each ends with "/"; the directory for lasting files lies beside the cache, named "files". */
  directories: { bundle?: string; cache?: string; document?: string };
  exists(path: string): Promise<boolean>;
  /** Missing parents are made too; a directory that is there stays as it is. */
  createDirectory(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  /** The whole file, or the bytes from `start` up to, but not including, `end`. */
  readBytes(path: string, start?: number, end?: number): Promise<Uint8Array>;
  /** The names in a directory, not their paths. */
  list(directory: string): Promise<string[]>;
  size(path: string): Promise<number>;
  copy(from: string, to: string): Promise<void>;
  /** The source lies inside the files packaged with the application. */
  copyAsset(asset: string, to: string): Promise<void>;
  /** A file that lies at the target is replaced. */
  move(from: string, to: string): Promise<void>;
  /** A directory goes with what is in it. */
  delete(path: string): Promise<void>;
  /**
   * Writes the answer's body to the path, whatever its status; gives the status. When it breaks off
   * or is cancelled it throws, and leaves the path as it was.
   */
  download(url: string, path: string, options?: DownloadOptions): Promise<number>;
  appendText(path: string, text: string): Promise<void>;
  writeText(path: string, text: string): Promise<void>;
  writeBytes(path: string, bytes: Uint8Array): Promise<void>;
  /** An address from which players and image views can read the file. */
  addressOf(path: string): Promise<string>;
}
