import { callable } from "./callable";
import {
  SQLITE_CANTOPEN,
  SQLITE_IOERR_ACCESS,
  SQLITE_IOERR_DELETE,
  SQLITE_OK,
  SQLITE_OPEN_CREATE,
  SQLITE_OPEN_MAIN_DB,
} from "./codes";
import type { EngineMemory } from "./EngineMemory";
import type { Guard } from "./Guard";
import { memoryFile } from "./memoryFile";
import type { Storage, StoredFile } from "./storage";
import type { Pointer } from "./WasmExports";

const NAMELESS = 0;
/** Milliseconds from the start of SQLite's calendar (Julian day 0) to 1970. */
const CLOCKS_BEGAN = 210_866_760_000_000;

const LOG_MODE = 18;
const WRITE_AHEAD = 2;
const ORDINARY = 1;

/**
 * Turns off write-ahead logging, which a downloaded database may use. It requires shared memory,
 * which isn't available here. Only possible if there is no log file next to the database.
 */
function switchOffLog(file: StoredFile): void {
  const mode = new Uint8Array(2);
  if (file.read(mode, LOG_MODE) === 2 && mode.every((byte) => byte === WRITE_AHEAD)) {
    file.write(mode.fill(ORDINARY), LOG_MODE);
  }
}

function openStored(storage: Storage, path: string, flags: number): StoredFile {
  if (!path) return memoryFile();
  const stored = storage.open(path, (flags & SQLITE_OPEN_CREATE) !== 0);
  const isDatabase = (flags & SQLITE_OPEN_MAIN_DB) !== 0;
  if (isDatabase && !storage.exists(`${path}-wal`)) switchOffLog(stored);
  return stored;
}

/**
 * The functions that SQLite calls to work with files, with the names and the order of its
 * `sqlite3_vfs`. 0 means that SQLite doesn't need the function.
 */
export const systemFunctions = (
  storage: Storage,
  memory: EngineMemory,
  guard: Guard,
  putFile: (file: Pointer, path: string, stored: StoredFile) => void,
) => ({
  xOpen: callable(
    "iiiii",
    (_: Pointer, name: Pointer, file: Pointer, flags: number, flagsInUse: Pointer) =>
      guard.run(SQLITE_CANTOPEN, () => {
        const path = name === NAMELESS ? "" : memory.readText(name);
        putFile(file, path, openStored(storage, path, flags));
        memory.setInt(flagsInUse, flags);
      }),
  ),
  xDelete: callable("iii", (_: Pointer, name: Pointer) =>
    guard.run(SQLITE_IOERR_DELETE, () => storage.delete(memory.readText(name))),
  ),
  xAccess: callable("iiii", (_: Pointer, name: Pointer, _flags: number, result: Pointer) =>
    guard.run(SQLITE_IOERR_ACCESS, () =>
      memory.setInt(result, storage.exists(memory.readText(name)) ? 1 : 0),
    ),
  ),
  xFullPathname: callable("iiii", (_: Pointer, name: Pointer, length: number, result: Pointer) => {
    const { bytes } = memory;
    const end = bytes.indexOf(0, name) + 1;
    if (end - name > length) return SQLITE_CANTOPEN;
    bytes.copyWithin(result, name, end);
    return SQLITE_OK;
  }),
  ...{ xDlOpen: 0, xDlError: 0, xDlSym: 0, xDlClose: 0 },
  xRandomness: callable("iii", (_: Pointer, length: number, result: Pointer) => {
    memory.bytesAt(result, length).set(crypto.getRandomValues(new Uint8Array(length)));
    return length;
  }),
  ...{ xSleep: callable("ii", () => 0), xCurrentTime: 0, xGetLastError: 0 },
  xCurrentTimeInt64: callable("ii", (_: Pointer, result: Pointer) => {
    memory.setLong(result, CLOCKS_BEGAN + Date.now());
    return SQLITE_OK;
  }),
});
