const INT = 0x7f;
const LONG = 0x7e;

type Action = (...values: never[]) => number;

/**
 * Makes a function that SQLite can call. SQLite finds it in a table that only accepts functions of
 * WebAssembly modules, so this creates a small module that passes the call on. `parameters` has a
 * letter for each parameter: "i" for a 32-bit number, or "j" for a 64-bit one, which is passed as a
 * `bigint`.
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
