import { existsSync } from "node:fs";
import { type Outcome, run, runTool } from "../run";
import { importFaults } from "./imports";

async function sourceFiles(): Promise<string[]> {
  const { output } = await run("git", [
    "ls-files",
    "--cached",
    "--others",
    "--exclude-standard",
    "*.ts",
    "*.tsx",
  ]);
  return output.split("\n").filter(existsSync);
}

async function checkImports(): Promise<Outcome> {
  const faults = importFaults(await sourceFiles());
  return { ok: faults.length === 0, output: faults.join("\n") };
}

/** What can be said of the code without running it. */
export const CHECKS: Record<string, () => Promise<Outcome>> = {
  "format and lint": () => runTool("biome", "check", "--error-on-warnings"),
  imports: checkImports,
  "types of browser and tests": () => runTool("tsc", "--noEmit"),
  "types of the phone": () => runTool("tsc", "--noEmit", "-p", "tsconfig.phone.json"),
};
