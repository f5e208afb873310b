import { existsSync, readdirSync, statSync } from "node:fs";
import path from "node:path";
import { exportApp, isMadeWithCurrentSettings, WEB_FOLDER } from "./exportApp";
import { step } from "./run";

const SOURCES = [
  "app",
  "public",
  "index.ts",
  "app.config.ts",
  "metro.config.js",
  "package-lock.json",
];

function newestChange(file: string): number {
  const facts = statSync(file);
  if (!facts.isDirectory()) return facts.mtimeMs;
  return Math.max(
    facts.mtimeMs,
    ...readdirSync(file).map((name) => newestChange(path.join(file, name))),
  );
}

function isExportFresh(): boolean {
  const page = path.join(WEB_FOLDER, "index.html");
  return (
    existsSync(page) &&
    isMadeWithCurrentSettings(WEB_FOLDER) &&
    Math.max(...SOURCES.map(newestChange)) < statSync(page).mtimeMs
  );
}

/** Exports the app for browsers, unless nothing has changed since the last export. */
export async function prepareWebApp(): Promise<void> {
  if (isExportFresh()) return;
  const { ok, output } = await step("Building the app for the browser", () => exportApp("web"));
  if (!ok) throw new Error(output);
}
