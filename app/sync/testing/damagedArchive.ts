import { strToU8, zipSync } from "fflate";
import { seal } from "../../../standin/archive/seal";
import { NEIGHBOUR } from "./immediateFiles";
import type { SeededRandom } from "./SeededRandom";

/**
 * The files in the archive, and the file name in its index. Some names lead out of the archive's
 * directory.
 */
const DAMAGES = [
  { files: ["list.json"], named: "missing.json" },
  { files: ["list.json"], named: `../${NEIGHBOUR}` },
  { files: [`../${NEIGHBOUR}`], named: "list.json" },
];

/** Creates an archive with dictionary changes that devices must reject, and then request again. */
export function damagedArchive(random: SeededRandom): Uint8Array {
  const { files, named } = random.pick(DAMAGES);
  const index = { addFiles: [], removeFiles: [named] };
  const texts = { ...Object.fromEntries(files.map((name) => [name, []])), "main.json": index };
  const entries = Object.entries(texts).map(([name, content]) => [
    name,
    strToU8(JSON.stringify(content)),
  ]);
  return seal(zipSync(Object.fromEntries(entries)), "definitions", random.bytes);
}
