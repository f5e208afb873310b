import { zipSync } from "fflate";
import { unzip } from ".";

test("a large archive comes whole, and lets others have their turn meanwhile", async () => {
  const files = Object.fromEntries(
    ["main.json", "sounds/1.mp3", "sounds/2.mp3", "empty.json"].map((name, index, { length }) => [
      name,
      new Uint8Array((length - 1 - index) * 200_000).fill(index),
    ]),
  );
  const others = vi.fn();
  setTimeout(others);
  expect(await unzip(zipSync(files))).toEqual(files);
  expect(others).toHaveBeenCalledOnce();
});

test("what is no archive is refused", async () => {
  await expect(unzip(new Uint8Array(100))).rejects.toThrow("invalid zip data");
});
