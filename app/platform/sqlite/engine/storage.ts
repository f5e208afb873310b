/** What the engine needs of a file; every call answers at once. */
export interface StoredFile {
  /** Gives the number of bytes read: fewer than asked for at the end of the file. */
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
