import type { Compiled, Pointer } from "./Compiled";
import { EngineMemory } from "./EngineMemory";
import { installFileSystem } from "./fileSystem";
import { Guard } from "./Guard";
import type { Storage } from "./storage";
import { TextBuffer } from "./TextBuffer";
import { wasmImportsFor } from "./wasmImports";

const POINTER_SIZE = 4;

export interface Engine {
  compiled: Compiled;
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
  const compiled = instance.exports as unknown as Compiled;
  compiled.__wasm_call_ctors();
  const guard = new Guard();
  installFileSystem(compiled, memory, storage, guard);
  const texts = new TextBuffer(compiled, memory);
  return { compiled, memory, texts, guard, result: compiled.sqlite3_malloc(POINTER_SIZE) };
}
