/*
 * Merges the picture tables into one map from relative file name to picture, draws the chosen
 * entries one after the other with the `draw` function that `inStudio` provides, and writes the
 * results below the images folder.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { FLAGS } from "./pictures/flags";
import { GENRES } from "./pictures/genres";
import { ICONS } from "./pictures/icons";
import { LOGOS } from "./pictures/logos";
import { SIGNUP } from "./pictures/signup";
import { WELCOME } from "./pictures/welcome";
import { inStudio } from "./studio";

/**
 * Generates the app's PNG files:
 * `npx tsx app/assets/draw/drawPictures.ts [part of a file name]`.
 */

const PICTURES = { ...LOGOS, ...ICONS, ...FLAGS, ...GENRES, ...SIGNUP, ...WELCOME };
const FOLDER = path.join(import.meta.dirname, "../images");
const wanted = process.argv[2] ?? "";

void inStudio(async (draw) => {
  for (const [name, picture] of Object.entries(PICTURES)) {
    // Without an argument `wanted` is empty, and every name includes the empty string, so
    // everything is drawn.
    if (!name.includes(wanted)) continue;
    const file = path.join(FOLDER, name);
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, await draw(picture));
  }
});
