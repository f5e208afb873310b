import type { EngineMemory } from "./EngineMemory";
import { fileFunctions, type OpenFile, UNLOCKED } from "./fileFunctions";
import type { Guard } from "./Guard";
import type { Storage } from "./storage";
import { systemFunctions } from "./systemFunctions";
import type { Pointer, WasmExports } from "./WasmExports";

const FIELD = 4;
const LONGEST_PATH = 1024;
const END_OF_TEXT = 0;
const AS_DEFAULT = 1;

/** Lets SQLite use real files, so that committed data is still there after a crash. */
export function installFileSystem(
  wasm: WasmExports,
  memory: EngineMemory,
  storage: Storage,
  guard: Guard,
): void {
  /** Creates a C structure in SQLite's memory, with fields of four bytes each. */
  function structure(...fields: number[]): Pointer {
    const address = wasm.sqlite3_malloc(fields.length * FIELD);
    for (const [index, field] of fields.entries()) memory.setInt(address + index * FIELD, field);
    return address;
  }
  const table = wasm.__indirect_function_table;
  /**
   * Adds the function in two steps, because Safari can't call a function that `grow` itself adds.
   */
  function addToTable(one: WebAssembly.ExportValue): number {
    const index = table.grow(1);
    table.set(index, one);
    return index;
  }
  const placesOf = (functions: Record<string, number | WebAssembly.ExportValue>) =>
    Object.values(functions).map((one) => (typeof one === "number" ? one : addToTable(one)));

  const openFiles = new Map<Pointer, OpenFile>();
  const file = { version: 1, ...fileFunctions(openFiles, memory, guard) };
  const filePlaces = structure(...placesOf(file));
  const system = {
    ...{ version: 2, sizeOfFile: FIELD, longestPath: LONGEST_PATH, next: 0 },
    ...{ name: structure(END_OF_TEXT), data: 0 },
    ...systemFunctions(storage, memory, guard, (pointer, path, stored) => {
      openFiles.set(pointer, { path, lock: UNLOCKED, stored });
      memory.setInt(pointer, filePlaces);
    }),
  };
  wasm.sqlite3_vfs_register(structure(...placesOf(system)), AS_DEFAULT);
}
