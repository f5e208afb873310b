import { EngineMemory } from "./EngineMemory";
import { installFileSystem } from "./fileSystem";
import { Guard } from "./Guard";
import type { Storage } from "./storage";
import { TextBuffer } from "./TextBuffer";
import type { Pointer, WasmExports } from "./WasmExports";
import { wasmImportsFor } from "./wasmImports";

const POINTER_SIZE = 4;

export interface Engine {
  wasm: WasmExports;
  memory: EngineMemory;
  texts: TextBuffer;
  guard: Guard;
  /** Where SQLite writes the address of a new database or statement. */
  result: Pointer;
}

/**
 * Starts SQLite without the JavaScript code in its package, which would add half of the engine's
 * size and delay each start.
 */
export async function startEngine(module: WebAssembly.Module, storage: Storage): Promise<Engine> {
  const memory = new EngineMemory();
  const instance = await WebAssembly.instantiate(module, wasmImportsFor(module, memory));
  const wasm = instance.exports as unknown as WasmExports;
  wasm.__wasm_call_ctors();
  const guard = new Guard();
  installFileSystem(wasm, memory, storage, guard);
  const texts = new TextBuffer(wasm, memory);
  return { wasm, memory, texts, guard, result: wasm.sqlite3_malloc(POINTER_SIZE) };
}
