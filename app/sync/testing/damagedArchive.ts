import { strToU8, zipSync } from "fflate";
import { seal } from "../../../standin/archive/seal";
import type { Chance } from "./Chance";
import { NEIGHBOUR } from "./heldFiles";

/** Files of the archive, and the one that its index names. Both may lead out of its directory. */
const DAMAGES = [
  { files: ["list.json"], named: "missing.json" },
  { files: ["list.json"], named: `../${NEIGHBOUR}` },
  { files: [`../${NEIGHBOUR}`], named: "list.json" },
];

/** Changes of the dictionary that no device may take for whole: it has to ask again. */
export function damagedArchive(chance: Chance): Uint8Array {
  const { files, named } = chance.pick(DAMAGES);
  const index = { addFiles: [], removeFiles: [named] };
  const texts = { ...Object.fromEntries(files.map((name) => [name, []])), "main.json": index };
  const entries = Object.entries(texts).map(([name, content]) => [
    name,
    strToU8(JSON.stringify(content)),
  ]);
  return seal(zipSync(Object.fromEntries(entries)), "definitions");
}
