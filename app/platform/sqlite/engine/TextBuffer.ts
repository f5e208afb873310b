import type { EngineMemory } from "./EngineMemory";
import type { Pointer, WasmExports } from "./WasmExports";

const MOST_BYTES_FOR_A_CHARACTER = 3;
const SMALLEST = 1024;

/** The part of SQLite's memory through which all texts are passed to it. */
export class TextBuffer {
  private readonly encoder = new TextEncoder();
  private size = 0;
  address: Pointer = 0;

  constructor(
    private readonly wasm: WasmExports,
    private readonly memory: EngineMemory,
  ) {}

  /** Writes the text to `address`, and returns its length in bytes. */
  write(text: string): number {
    const most = text.length * MOST_BYTES_FOR_A_CHARACTER;
    if (most >= this.size) {
      this.wasm.sqlite3_free(this.address);
      this.size = Math.max(SMALLEST, most * 2);
      this.address = this.wasm.sqlite3_malloc(this.size);
      if (this.address === 0) {
        this.size = 0;
        throw new Error("There is no memory left for the database.");
      }
    }
    return this.encoder.encodeInto(text, this.memory.bytesAt(this.address, this.size)).written;
  }
}
