import { copyFileSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { OFFLINE } from "../exportApp";
import { run } from "../run";

test("the Android manifest prevents a restart when a keyboard is connected", async () => {
  const folder = mkdtempSync(path.join(tmpdir(), "qolvera-android-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const name of ["app.config.ts", "package.json"]) copyFileSync(name, path.join(folder, name));
  // Windows only allows administrators to create links other than junctions.
  for (const name of ["app", "node_modules", "tools"])
    symlinkSync(path.resolve(name), path.join(folder, name), "junction");

  const args = ["prebuild", folder, "--platform", "android", "--no-install"];
  const { ok, output } = await run("expo/bin/cli", args, { ...OFFLINE, CI: "1" });
  expect(ok, output).toBe(true);
  const manifest = path.join(folder, "android/app/src/main/AndroidManifest.xml");
  const [, changes = ""] = /configChanges="([^"]*)"/.exec(readFileSync(manifest, "utf8")) ?? [];
  const wanted = ["keyboard", "keyboardHidden", "navigation", "orientation"];
  expect(changes.split("|")).toEqual(expect.arrayContaining(wanted));
});
