const INT = 0x7f;
const LONG = 0x7e;

type Action = (...values: never[]) => number;

/**
 * Compiled code calls functions by their place in its table, which takes compiled ones alone: this
 * makes one that hands its call on. Its parameters are named by letters, "i" for an ordinary number
 * and "j" for a long one, which arrives as a `bigint`.
 */
export function callable(parameters: string, action: Action): WebAssembly.ExportValue {
  const types = [...parameters].map((letter) => (letter === "j" ? LONG : INT));
  const header = [0, 0x61, 0x73, 0x6d, 1, 0, 0, 0];
  const type = [1, types.length + 5, 1, 0x60, types.length, ...types, 1, INT];
  const importIt = [2, 5, 1, 0, 0, 0, 0];
  const exportIt = [7, 4, 1, 0, 0, 0];
  const module = new WebAssembly.Module(
    new Uint8Array([...header, ...type, ...importIt, ...exportIt]),
  );
  const { exports } = new WebAssembly.Instance(module, { "": { "": action } });
  return exports[""] as WebAssembly.ExportValue;
}
