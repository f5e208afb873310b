import { copyFileSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { OFFLINE } from "../exportApp";
import { run } from "../run";

test("connecting a keyboard doesn't restart the app", async () => {
  const folder = mkdtempSync(path.join(tmpdir(), "qolvera-android-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  copyFileSync("package.json", path.join(folder, "package.json"));
  for (const name of ["app", "app.config.ts", "node_modules", "tools"])
    symlinkSync(path.resolve(name), path.join(folder, name));

  const args = ["prebuild", folder, "--platform", "android", "--no-install"];
  const { ok, output } = await run("node_modules/.bin/expo", args, { ...OFFLINE, CI: "1" });
  expect(ok, output).toBe(true);
  const manifest = path.join(folder, "android/app/src/main/AndroidManifest.xml");
  const [, changes = ""] = /configChanges="([^"]*)"/.exec(readFileSync(manifest, "utf8")) ?? [];
  const wanted = ["keyboard", "keyboardHidden", "navigation", "orientation"];
  expect(changes.split("|")).toEqual(expect.arrayContaining(wanted));
});
