import type { Pointer } from "./WasmExports";

const PAGE = 65_536;
const AT_START = 256;
const AT_MOST = 32_768;
/** Growing is slow, so the memory grows by at least a fifth each time. */
const GROWTH = 1.2;

const decoder = new TextDecoder();

/** The memory that SQLite and the app share. Texts and file contents are passed through it. */
export class EngineMemory {
  readonly shared = new WebAssembly.Memory({ initial: AT_START, maximum: AT_MOST });
  private view = new Uint8Array(this.shared.buffer);
  private data = new DataView(this.shared.buffer);

  /** Only valid until the next call of SQLite, because memory that grows is moved. */
  get bytes(): Uint8Array {
    this.follow();
    return this.view;
  }

  get words(): DataView {
    this.follow();
    return this.data;
  }

  bytesAt(address: Pointer, length: number): Uint8Array {
    return this.bytes.subarray(address, address + length);
  }

  setInt(address: Pointer, value: number): void {
    this.words.setInt32(address, value, true);
  }

  setLong(address: Pointer, value: number): void {
    this.words.setBigInt64(address, BigInt(value), true);
  }

  readPointer(address: Pointer): Pointer {
    return this.words.getUint32(address, true);
  }

  readText(address: Pointer, length = this.bytes.indexOf(0, address) - address): string {
    return decoder.decode(this.bytesAt(address, length));
  }

  /** Makes the memory at least `size` bytes large. Returns false if this isn't possible. */
  grow(size: number): boolean {
    const { byteLength } = this.shared.buffer;
    const wanted = Math.min(Math.max(size, byteLength * GROWTH), AT_MOST * PAGE);
    try {
      this.shared.grow(Math.ceil((wanted - byteLength) / PAGE));
    } catch {
      return false;
    }
    return this.shared.buffer.byteLength >= size;
  }

  private follow(): void {
    if (this.view.buffer === this.shared.buffer) return;
    this.view = new Uint8Array(this.shared.buffer);
    this.data = new DataView(this.shared.buffer);
  }
}
