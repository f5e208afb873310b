import type { Sqlite3 } from "./Engine";

const MOST_BYTES_FOR_A_CHARACTER = 3;
const SMALLEST = 1024;

/** Texts pass between the program and the engine through one place in the engine's memory. */
export class TextBuffer {
  private readonly encoder = new TextEncoder();
  private readonly decoder = new TextDecoder();
  private size = 0;
  address = 0;

  constructor(private readonly wasm: Sqlite3["wasm"]) {}

  /** Leaves the text at the buffer's address and gives its length in bytes. */
  write(text: string): number {
    const most = text.length * MOST_BYTES_FOR_A_CHARACTER;
    if (most >= this.size) {
      this.wasm.dealloc(this.address);
      this.size = Math.max(SMALLEST, most * 2);
      this.address = this.wasm.alloc(this.size);
    }
    const target = this.wasm.heap8u().subarray(this.address, this.address + this.size);
    return this.encoder.encodeInto(text, target).written;
  }

  read(address: number, length: number): string {
    return this.decoder.decode(this.wasm.heap8u().subarray(address, address + length));
  }
}
