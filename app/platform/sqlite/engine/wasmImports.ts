import type { EngineMemory } from "./EngineMemory";
import type { Pointer } from "./WasmExports";

const NOT_THERE = -52;
const DAY = 86_400_000;

/** Writes the local time as the fields of C's `struct tm`. */
function writeLocalTime(memory: EngineMemory, seconds: Pointer, target: Pointer): void {
  const date = new Date(Number(memory.words.getBigInt64(seconds, true)) * 1000);
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()];
  const dayOfYear = (Date.UTC(year, month, day) - Date.UTC(year, 0, 1)) / DAY;
  const time = [date.getSeconds(), date.getMinutes(), date.getHours()];
  for (const [index, value] of [
    ...time,
    ...[day, month, year - 1900, date.getDay(), dayOfYear, 0],
  ].entries()) {
    memory.setInt(target + index * 4, value);
  }
}

/**
 * The functions that SQLite expects from an operating system. Only the clock and the memory work
 * here. All others, such as those for files, return an error.
 */
export function wasmImportsFor(module: WebAssembly.Module, memory: EngineMemory) {
  const given: Record<string, WebAssembly.ImportValue> = {
    memory: memory.shared,
    emscripten_date_now: () => Date.now(),
    emscripten_get_now: () => performance.now(),
    emscripten_resize_heap: (size: number) => memory.grow(size >>> 0),
    _localtime_js: (seconds: Pointer, target: Pointer) => writeLocalTime(memory, seconds, target),
  };
  const imports: WebAssembly.Imports = {};
  for (const { module: group, name } of WebAssembly.Module.imports(module)) {
    imports[group] = { ...imports[group], [name]: given[name] ?? (() => NOT_THERE) };
  }
  return imports;
}
