/** The functions that SQLite needs for a file. All of them are synchronous. */
export interface StoredFile {
  /**
   * Returns the number of bytes that were read, which is lower than requested at the end of the
   * file.
   */
  read(into: Uint8Array, at: number): number;
  write(from: Uint8Array, at: number): void;
  truncate(size: number): void;
  size(): number;
  flush(): void;
  close(): void;
}

export interface Storage {
  open(path: string, mayCreate: boolean): StoredFile;
  exists(path: string): boolean;
  delete(path: string): void;
}
