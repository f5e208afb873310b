import { createHash } from "node:crypto";
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import settingNames from "../app/platform/secureConfig/names.json";
import { type Outcome, run } from "./run";
import { startDatabaseEarly } from "./startDatabaseEarly";

export const WEB_FOLDER = "dist/web";
const PHONE_FOLDER = "dist/phone";

/** Expo asks nobody on the network about this project. */
export const OFFLINE = { EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

const SETTING_FILES = [".env", ".env.local", ".env.production", ".env.production.local"];

const markOf = (folder: string) => `${folder}.settings`;

/** Tells settings apart without repeating them: some are secrets. */
function currentSettings(): string {
  const values = [...settingNames, "DEVELOPER_MODE", "VERSION_CODE"].map(
    (name) => process.env[name],
  );
  const files = SETTING_FILES.filter(existsSync).map((file) => readFileSync(file, "utf8"));
  return createHash("sha256")
    .update(JSON.stringify([values, files]))
    .digest("hex");
}

/** An export holds the settings of its time: with other ones it has to be made again. */
export const isMadeWithCurrentSettings = (folder: string): boolean =>
  existsSync(markOf(folder)) && readFileSync(markOf(folder), "utf8") === currentSettings();

/** Bundles the application as the phone or the browser would get it. */
export async function exportApp(platform: "web" | "android"): Promise<Outcome> {
  const folder = platform === "web" ? WEB_FOLDER : PHONE_FOLDER;
  rmSync(folder, { recursive: true, force: true });
  // An export that fails leaves files behind: only the mark tells that it is whole.
  rmSync(markOf(folder), { force: true });
  const args = ["export", "--platform", platform, "--output-dir", folder];
  const outcome = await run("node_modules/.bin/expo", args, { ...OFFLINE, CI: "1" });
  if (outcome.ok) {
    if (platform === "web") startDatabaseEarly(folder);
    writeFileSync(markOf(folder), currentSettings());
  }
  return outcome;
}
