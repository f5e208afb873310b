import { existsSync, readdirSync, statSync } from "node:fs";
import path from "node:path";
import { createStandin } from "../standin/createStandin";
import { exportApp, isMadeWithCurrentSettings, WEB_FOLDER } from "./exportApp";
import { howToSignIn } from "./howToSignIn";
import { step } from "./run";

const USUAL_PORT = 8080;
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

if (!isExportFresh()) {
  const { ok, output } = await step("Preparing the application for the browser", () =>
    exportApp("web"),
  );
  if (!ok) {
    console.error(output);
    process.exit(1);
  }
}
const standin = await step("Starting the stand-in server", () =>
  createStandin({ port: USUAL_PORT, staticFolder: WEB_FOLDER }),
);

console.log(`
Qolvera runs at ${standin.url}

${howToSignIn(standin)}

Ctrl-C ends it.`);
