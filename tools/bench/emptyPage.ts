import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { run } from "../run";

export const EMPTY_TEXT = "Nothing else";

const FILES = {
  "package.json": JSON.stringify({ name: "empty", main: "index.tsx" }),
  "app.json": JSON.stringify({
    expo: { name: "Empty", slug: "empty", web: { bundler: "metro", output: "single" } },
  }),
};

const EMPTY_PAGE = `import "@expo/metro-runtime";
    import { registerRootComponent } from "expo";
    import { createElement } from "react";
    import { Text } from "react-native";
    registerRootComponent(() => createElement(Text, null, "${EMPTY_TEXT}"));`;

/**
 * Exports a minimal app for browsers, built with the same framework as ours. By default, it shows
 * one text.
 */
export async function exportEmptyPage(code = EMPTY_PAGE) {
  const folder = mkdtempSync(path.join(tmpdir(), "empty-page-"));
  for (const [name, text] of Object.entries(FILES)) writeFileSync(path.join(folder, name), text);
  writeFileSync(path.join(folder, "index.tsx"), code);
  symlinkSync(path.resolve("node_modules"), path.join(folder, "node_modules"), "junction");
  const output = path.join(folder, "dist");
  mkdirSync(output);
  const args = ["export", "--platform", "web", "--output-dir", output, folder];
  const { ok, output: log } = await run("expo/bin/cli", args, { EXPO_OFFLINE: "1", CI: "1" });
  if (!ok) throw new Error(log);
  return { output, remove: () => rmSync(folder, { recursive: true }) };
}
