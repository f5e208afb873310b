import type { StoredFile } from "./storage";

const SMALLEST = 65_536;

/**
 * A temporary file in memory. SQLite needs one, for example, if a single statement makes many
 * changes.
 */
export function memoryFile(): StoredFile {
  let bytes = new Uint8Array(SMALLEST);
  let size = 0;
  return {
    read(into, at) {
      const found = bytes.subarray(at, Math.min(size, at + into.length));
      into.set(found);
      return found.length;
    },
    write(from, at) {
      const end = at + from.length;
      if (end > bytes.length) {
        const larger = new Uint8Array(Math.max(end, bytes.length * 2));
        larger.set(bytes.subarray(0, size));
        bytes = larger;
      }
      bytes.set(from, at);
      size = Math.max(size, end);
    },
    truncate(length) {
      size = Math.min(size, length);
    },
    size: () => size,
    flush() {},
    close() {},
  };
}
