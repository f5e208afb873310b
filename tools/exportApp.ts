import { createHash } from "node:crypto";
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import settingNames from "../app/platform/secureConfig/names.json";
import { type Outcome, run } from "./run";
import { startDatabaseEarly } from "./startDatabaseEarly";

export const WEB_FOLDER = "dist/web";
const PHONE_FOLDER = "dist/phone";

/** Keeps Expo from sending anything about this project over the network. */
export const OFFLINE = { EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

const SETTING_FILES = [".env", ".env.local", ".env.production", ".env.production.local"];

const markOf = (folder: string) => `${folder}.settings`;

/** A hash of the settings, because some of them are secret. */
function currentSettings(): string {
  const values = [...settingNames, "DEVELOPER_MODE", "VERSION_CODE"].map(
    (name) => process.env[name],
  );
  const files = SETTING_FILES.filter(existsSync).map((file) => readFileSync(file, "utf8"));
  return createHash("sha256")
    .update(JSON.stringify([values, files]))
    .digest("hex");
}

/** Whether the export contains the current settings. If not, it has to be made again. */
export const isMadeWithCurrentSettings = (folder: string): boolean =>
  existsSync(markOf(folder)) && readFileSync(markOf(folder), "utf8") === currentSettings();

/** Bundles the app for browsers or Android, as learners get it. */
export async function exportApp(platform: "web" | "android"): Promise<Outcome> {
  const folder = platform === "web" ? WEB_FOLDER : PHONE_FOLDER;
  rmSync(folder, { recursive: true, force: true });
  // A failed export leaves files behind, so a separate file marks an export as complete.
  rmSync(markOf(folder), { force: true });
  const args = ["export", "--platform", platform, "--output-dir", folder];
  const outcome = await run("expo/bin/cli", args, { ...OFFLINE, CI: "1" });
  if (outcome.ok) {
    if (platform === "web") startDatabaseEarly(folder);
    writeFileSync(markOf(folder), currentSettings());
  }
  return outcome;
}
