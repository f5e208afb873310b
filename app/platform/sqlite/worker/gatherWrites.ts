import type { StoredFile } from "../engine/storage";

/**
 * A synchronous file handle. Only workers have these, so they are missing in TypeScript's types for
 * pages.
 */
export interface AccessHandle {
  read(into: Uint8Array, options: { at: number }): number;
  write(from: Uint8Array, options: { at: number }): number;
  truncate(size: number): void;
  getSize(): number;
  flush(): void;
  close(): void;
}

const MOST = 256 * 1024;

/**
 * Combines consecutive writes into one. In private windows, each write takes milliseconds, however
 * short it is, and SQLite writes every page separately. Data may wait here until SQLite calls
 * `flush`.
 */
export function gatherWrites(handle: AccessHandle): StoredFile {
  const gathered = new Uint8Array(MOST);
  let start = 0;
  let length = 0;

  function writeAll(bytes: Uint8Array, at: number) {
    if (handle.write(bytes, { at }) < bytes.length) throw new Error("The storage is full.");
  }
  function writeGathered() {
    const bytes = gathered.subarray(0, length);
    length = 0;
    if (bytes.length > 0) writeAll(bytes, start);
  }

  return {
    read(into, at) {
      if (at < start + length && start < at + into.length) writeGathered();
      return handle.read(into, { at });
    },
    write(from, at) {
      if (at !== start + length || length + from.length > MOST) {
        writeGathered();
        start = at;
      }
      if (from.length > MOST) {
        writeAll(from, at);
        return;
      }
      gathered.set(from, length);
      length += from.length;
    },
    truncate(size) {
      if (size <= start) length = 0;
      writeGathered();
      handle.truncate(size);
    },
    size() {
      writeGathered();
      return handle.getSize();
    },
    flush() {
      writeGathered();
      handle.flush();
    },
    close() {
      try {
        writeGathered();
      } finally {
        handle.close();
      }
    },
  };
}
