import { memoryFile } from "../engine/memoryFile";
import { type AccessHandle, gatherWrites } from "./gatherWrites";

function testHandle() {
  const { size: getSize, ...stored } = memoryFile();
  let writes = 0;
  const handle: AccessHandle = {
    ...stored,
    getSize,
    read: (into, { at }) => stored.read(into, at),
    write(from, { at }) {
      writes += 1;
      stored.write(from, at);
      return from.length;
    },
  };
  return { handle, countWrites: () => writes };
}

const LONG = 300_000;
const bytes = (length: number, value: number) => new Uint8Array(length).fill(value);

test("reads include data that hasn't been written to the file yet", () => {
  const { handle, countWrites } = testHandle();
  const file = gatherWrites(handle);
  const expected = new Uint8Array(2 * LONG);
  const steps: [at: number, length: number][] = [
    ...[0, 100, 200, 300].map((at): [number, number] => [at, 100]),
    [150, 100],
    [250, LONG],
    [LONG + 250, 50],
    [LONG + 300, 250_000],
    [10, 20],
  ];
  for (const [index, [at, length]] of steps.entries()) {
    file.write(bytes(length, index + 1), at);
    expected.fill(index + 1, at, at + length);
    if (index === 3) expect(countWrites()).toBe(0);
    if (index < 4) continue;
    const found = new Uint8Array(length + 40);
    const from = Math.max(0, at - 20);
    const count = file.read(found, from);
    expect(Buffer.compare(found.subarray(0, count), expected.subarray(from, from + count))).toBe(0);
    expect(count).toBeGreaterThanOrEqual(length);
  }
  file.write(bytes(5, 99), 400);
  expected.fill(99, 400, 405);
  file.flush();
  const stored = new Uint8Array(handle.getSize());
  handle.read(stored, { at: 0 });
  expect(Buffer.compare(stored, expected.subarray(0, stored.length))).toBe(0);
});

test("`flush` throws an error if the storage is full", () => {
  const { handle } = testHandle();
  let isFull = true;
  const file = gatherWrites({
    ...handle,
    write: (from, options) => (isFull ? 0 : handle.write(from, options)),
  });
  file.write(bytes(10, 1), 0);
  expect(() => file.flush()).toThrow("The storage is full.");
  isFull = false;
  file.flush();
  expect(file.size()).toBe(0);
});
