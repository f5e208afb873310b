import { callable } from "./callable";
import {
  SQLITE_BUSY,
  SQLITE_IOCAP_UNDELETABLE_WHEN_OPEN,
  SQLITE_IOERR_CLOSE,
  SQLITE_IOERR_FSTAT,
  SQLITE_IOERR_FSYNC,
  SQLITE_IOERR_READ,
  SQLITE_IOERR_SHORT_READ,
  SQLITE_IOERR_TRUNCATE,
  SQLITE_IOERR_WRITE,
  SQLITE_NOTFOUND,
  SQLITE_OK,
} from "./codes";
import type { EngineMemory } from "./EngineMemory";
import type { Guard } from "./Guard";
import { isReserved, type LockHolder, lock, unlock } from "./locks";
import type { StoredFile } from "./storage";
import type { Pointer } from "./WasmExports";

export interface OpenFile extends LockHolder {
  stored: StoredFile;
}

export const UNLOCKED = 0;
const SECTOR_SIZE = 4096;

/**
 * The functions that SQLite calls for an open file, with the names and the order of its
 * `sqlite3_io_methods`.
 */
export const fileFunctions = (
  openFiles: Map<Pointer, OpenFile>,
  memory: EngineMemory,
  guard: Guard,
) => {
  const fileAt = (pointer: Pointer) => openFiles.get(pointer) as OpenFile;
  return {
    xClose: callable("i", (file: Pointer) =>
      guard.run(SQLITE_IOERR_CLOSE, () => {
        const open = fileAt(file);
        openFiles.delete(file);
        unlock(open, UNLOCKED);
        open.stored.close();
      }),
    ),
    xRead: callable("iiij", (file: Pointer, target: Pointer, length: number, at: bigint) => {
      let read = 0;
      const code = guard.run(SQLITE_IOERR_READ, () => {
        const bytes = memory.bytesAt(target, length);
        read = fileAt(file).stored.read(bytes, Number(at));
        bytes.fill(0, read);
      });
      return code || (read < length ? SQLITE_IOERR_SHORT_READ : code);
    }),
    xWrite: callable("iiij", (file: Pointer, source: Pointer, length: number, at: bigint) =>
      guard.run(SQLITE_IOERR_WRITE, () =>
        fileAt(file).stored.write(memory.bytesAt(source, length), Number(at)),
      ),
    ),
    xTruncate: callable("ij", (file: Pointer, size: bigint) =>
      guard.run(SQLITE_IOERR_TRUNCATE, () => fileAt(file).stored.truncate(Number(size))),
    ),
    xSync: callable("ii", (file: Pointer) =>
      guard.run(SQLITE_IOERR_FSYNC, () => fileAt(file).stored.flush()),
    ),
    xFileSize: callable("ii", (file: Pointer, result: Pointer) =>
      guard.run(SQLITE_IOERR_FSTAT, () => memory.setLong(result, fileAt(file).stored.size())),
    ),
    xLock: callable("ii", (file: Pointer, level: number) =>
      lock(fileAt(file), level) ? SQLITE_OK : SQLITE_BUSY,
    ),
    xUnlock: callable("ii", (file: Pointer, level: number) => {
      unlock(fileAt(file), level);
      return SQLITE_OK;
    }),
    xCheckReservedLock: callable("ii", (file: Pointer, result: Pointer) => {
      memory.setInt(result, isReserved(fileAt(file)) ? 1 : 0);
      return SQLITE_OK;
    }),
    xFileControl: callable("iii", () => SQLITE_NOTFOUND),
    xSectorSize: callable("i", () => SECTOR_SIZE),
    xDeviceCharacteristics: callable("i", () => SQLITE_IOCAP_UNDELETABLE_WHEN_OPEN),
  };
};
