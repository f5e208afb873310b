import type { Compiled, Pointer } from "./Compiled";
import { EngineMemory } from "./EngineMemory";
import { installFileSystem } from "./fileSystem";
import { Guard } from "./Guard";
import type { Storage } from "./storage";
import { surroundingsFor } from "./surroundings";
import { TextBuffer } from "./TextBuffer";

const POINTER_SIZE = 4;

export interface Engine {
  compiled: Compiled;
  memory: EngineMemory;
  texts: TextBuffer;
  guard: Guard;
  /** Where the engine leaves the address of what it has made. */
  result: Pointer;
}

/**
 * Starts the compiled engine without the functions around it that its package brings along: they
 * are half as much code again, and every start would wait for them.
 */
export async function startEngine(module: WebAssembly.Module, storage: Storage): Promise<Engine> {
  const memory = new EngineMemory();
  const instance = await WebAssembly.instantiate(module, surroundingsFor(module, memory));
  const compiled = instance.exports as unknown as Compiled;
  compiled.__wasm_call_ctors();
  const guard = new Guard();
  installFileSystem(compiled, memory, storage, guard);
  const texts = new TextBuffer(compiled, memory);
  return { compiled, memory, texts, guard, result: compiled.sqlite3_malloc(POINTER_SIZE) };
}
