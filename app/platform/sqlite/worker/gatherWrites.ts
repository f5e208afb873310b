import type { StoredFile } from "../engine/storage";

/** A file of the origin. Only workers have these; the page's types leave them out. */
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
 * In a private window each write takes milliseconds, however short it is. The engine writes page
 * after page, so what continues the write before waits for it and goes to the file as one. The
 * engine counts on nothing that it hasn't flushed.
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
