import type { Sqlite3 } from "./Engine";
import { isReserved, type LockHolder, lock, unlock } from "./locks";
import { memoryFile } from "./memoryFile";
import type { Storage, StoredFile } from "./storage";

/** The package's structures tell their size, which their types leave out. */
type Sized = { structInfo: { sizeof: number } };

export const FILE_SYSTEM = "qolvera";

const SECTOR_SIZE = 4096;
const LONGEST_PATH = 1024;

const LOG_MODE = 18;
const WRITE_AHEAD = 2;
const ORDINARY = 1;

/**
 * Whoever made the database may have left the write-ahead log switched on, which needs memory that
 * processes share. While no such log lies beside it, it can be switched off in the file itself.
 */
function switchOffLog(file: StoredFile): void {
  const mode = new Uint8Array(2);
  if (file.read(mode, LOG_MODE) === 2 && mode.every((byte) => byte === WRITE_AHEAD)) {
    file.write(mode.fill(ORDINARY), LOG_MODE);
  }
}

interface OpenFile extends LockHolder {
  stored: StoredFile;
}

/**
 * Gives the engine real files, so that what it has committed is there after a crash. The result
 * takes what the storage threw last: the engine itself knows failures only as numbers.
 */
export function installFileSystem(sqlite3: Sqlite3, storage: Storage): () => unknown {
  const { capi, wasm, vfs } = sqlite3;
  const openFiles = new Map<number, OpenFile>();
  const fileAt = (pointer: number) => openFiles.get(pointer) as OpenFile;
  const textAt = (pointer: number) => wasm.cstrToJs(pointer) ?? "";
  const bytesAt = (pointer: number, length: number) =>
    wasm.heap8u().subarray(pointer, pointer + length);

  let failure: unknown;
  const guarded = (code: number, action: () => unknown): number => {
    try {
      action();
      return capi.SQLITE_OK;
    } catch (error) {
      failure = error;
      return code;
    }
  };

  const io = Object.assign(new capi.sqlite3_io_methods(), { $iVersion: 1 });
  vfs.installVfs({
    io: {
      struct: io,
      methods: {
        xClose: (file) =>
          guarded(capi.SQLITE_IOERR_CLOSE, () => {
            const open = fileAt(file);
            openFiles.delete(file);
            unlock(open, capi.SQLITE_LOCK_NONE);
            open.stored.close();
          }),
        xRead(file, target, length, at) {
          let read = 0;
          const code = guarded(capi.SQLITE_IOERR_READ, () => {
            const bytes = bytesAt(target, length);
            read = fileAt(file).stored.read(bytes, Number(at));
            bytes.fill(0, read);
          });
          return code || (read < length ? capi.SQLITE_IOERR_SHORT_READ : code);
        },
        xWrite: (file, source, length, at) =>
          guarded(capi.SQLITE_IOERR_WRITE, () =>
            fileAt(file).stored.write(bytesAt(source, length), Number(at)),
          ),
        xTruncate: (file, size) =>
          guarded(capi.SQLITE_IOERR_TRUNCATE, () => fileAt(file).stored.truncate(Number(size))),
        xSync: (file) => guarded(capi.SQLITE_IOERR_FSYNC, () => fileAt(file).stored.flush()),
        xFileSize: (file, out) =>
          guarded(capi.SQLITE_IOERR_FSTAT, () =>
            wasm.poke64(out, BigInt(fileAt(file).stored.size())),
          ),
        xLock: (file, level) => (lock(fileAt(file), level) ? capi.SQLITE_OK : capi.SQLITE_BUSY),
        xUnlock(file, level) {
          unlock(fileAt(file), level);
          return capi.SQLITE_OK;
        },
        xCheckReservedLock(file, out) {
          wasm.poke32(out, isReserved(fileAt(file)) ? 1 : 0);
          return capi.SQLITE_OK;
        },
        xFileControl: () => capi.SQLITE_NOTFOUND,
        xSectorSize: () => SECTOR_SIZE,
        xDeviceCharacteristics: () => capi.SQLITE_IOCAP_UNDELETABLE_WHEN_OPEN,
      },
    },
  });

  const usual = new capi.sqlite3_vfs(capi.sqlite3_vfs_find(null)) as unknown as {
    [member: string]: number;
  };
  const fileSystem = Object.assign(new capi.sqlite3_vfs(), {
    $iVersion: 2,
    $szOsFile: (capi.sqlite3_file as unknown as Sized).structInfo.sizeof,
    $mxPathname: LONGEST_PATH,
    $xRandomness: usual.$xRandomness,
    $xSleep: usual.$xSleep,
    $xCurrentTime: usual.$xCurrentTime,
    $xCurrentTimeInt64: usual.$xCurrentTimeInt64,
  });
  vfs.installVfs({
    vfs: {
      struct: fileSystem,
      name: FILE_SYSTEM,
      methods: {
        xOpen: (_, name, file, flags, outFlags) =>
          guarded(capi.SQLITE_CANTOPEN, () => {
            const path = textAt(name);
            const mayCreate = (flags & capi.SQLITE_OPEN_CREATE) !== 0;
            const stored = path ? storage.open(path, mayCreate) : memoryFile();
            const isDatabase = (flags & capi.SQLITE_OPEN_MAIN_DB) !== 0;
            if (isDatabase && !storage.exists(`${path}-wal`)) switchOffLog(stored);
            openFiles.set(file, { path, lock: capi.SQLITE_LOCK_NONE, stored });
            const struct = Object.assign(new capi.sqlite3_file(file), { $pMethods: io.pointer });
            struct.dispose();
            wasm.poke32(outFlags, flags);
          }),
        xDelete: (_, name) => guarded(capi.SQLITE_IOERR_DELETE, () => storage.delete(textAt(name))),
        xAccess: (_, name, _flags, out) =>
          guarded(capi.SQLITE_IOERR_ACCESS, () =>
            wasm.poke32(out, storage.exists(textAt(name)) ? 1 : 0),
          ),
        xFullPathname: (_, name, length, out) =>
          wasm.cstrncpy(out, name, length) < length ? capi.SQLITE_OK : capi.SQLITE_CANTOPEN,
      },
    },
  });

  return () => {
    const taken = failure;
    failure = undefined;
    return taken;
  };
}
