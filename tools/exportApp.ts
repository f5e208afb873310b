import { rmSync } from "node:fs";
import { type Outcome, run } from "./run";

export const WEB_FOLDER = "dist/web";
const PHONE_FOLDER = "dist/phone";

/** Bundles the application as the phone or the browser would get it. */
export function exportApp(platform: "web" | "android"): Promise<Outcome> {
  const folder = platform === "web" ? WEB_FOLDER : PHONE_FOLDER;
  rmSync(folder, { recursive: true, force: true });
  const args = ["export", "--platform", platform, "--output-dir", folder];
  return run("node_modules/.bin/expo", args, {
    EXPO_OFFLINE: "1",
    EXPO_NO_TELEMETRY: "1",
    CI: "1",
  });
}
