// Draws all posters, and replaces the existing ones.
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import path from "node:path";
import { inStudio } from "./draw/studio";
import { allPictures } from "./pictures";

const FOLDER = path.join(import.meta.dirname, "posters");

await inStudio(async (print) => {
  // Clearing the folder removes posters whose names are no longer produced. Names such as
  // "word/boy" contain a folder, which is why each file's parent is created again below.
  rmSync(FOLDER, { recursive: true, force: true });
  for (const [name, drawing] of allPictures()) {
    const file = path.join(FOLDER, `${name}.webp`);
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, await print(drawing));
  }
});
