import { readdirSync } from "node:fs";
import { type Outcome, run } from "../run";
import { importOrder } from "./importRules";
import { importFaults } from "./imports";

const sourceFiles = () =>
  ["app", "e2e", "standin", "tools"].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: "utf8" })
      .filter((name) => /\.tsx?$/.test(name))
      .map((name) => `${folder}/${name.replaceAll("\\", "/")}`),
  );

async function checkForm(): Promise<Outcome> {
  const { ok, output } = await run("@biomejs/biome/bin/biome", ["check", "--error-on-warnings"]);
  return { ok, output: `${output.trimEnd()}\n\n\`npm run format\` fixes the formatting.\n` };
}

async function checkImports(): Promise<Outcome> {
  const faults = importFaults(sourceFiles());
  return { ok: faults.length === 0, output: [...faults, `Ranks: ${importOrder()}`].join("\n") };
}

/** All checks that don't run the code, by name. */
export const CHECKS: Record<string, () => Promise<Outcome>> = {
  "format and lint": checkForm,
  imports: checkImports,
  "types of browser and tests": () => run("typescript/bin/tsc", ["--noEmit"]),
  "types of the phone": () => run("typescript/bin/tsc", ["--noEmit", "-p", "tsconfig.native.json"]),
};
