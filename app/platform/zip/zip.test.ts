/*
 * Checks that unpacking gives way to other code between groups of files, returns the files
 * unchanged and in order, and rejects other data.
 */
import { zipSync } from "fflate";
import { unzip } from ".";

test("a large archive is unpacked without blocking other code", async () => {
  // The sizes are 600,000, 400,000, 200,000 and 0 bytes. The first two each use up the room of a
  // group, and the last two share the third.
  const files = Object.fromEntries(
    ["main.json", "sounds/1.mp3", "sounds/2.mp3", "empty.json"].map((name, index, { length }) => [
      name,
      new Uint8Array((length - 1 - index) * 200_000).fill(index),
    ]),
  );
  const others = vi.fn();
  // This can only run before `unzip` resolves if unpacking pauses on the way.
  setTimeout(others);
  const unpacked = await unzip(zipSync(files));
  expect(others).toHaveBeenCalledOnce();
  expect(Object.keys(unpacked)).toEqual(Object.keys(files));
  // `toEqual` compares byte by byte, which would take seconds.
  for (const [name, bytes] of Object.entries(files))
    expect(Buffer.compare(unpacked[name] ?? new Uint8Array(), bytes)).toBe(0);
});

test("data that isn't an archive is rejected", async () => {
  await expect(unzip(new Uint8Array(100))).rejects.toThrow("invalid zip data");
});
