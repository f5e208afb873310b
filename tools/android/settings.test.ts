import { readFileSync } from "node:fs";
import path from "node:path";
import settingNames from "../../app/platform/secureConfig/names.json";
import { settingsFor } from "../../standin/settings";
import { missingSettings, wrongSettings } from "./settingFaults";

const KEY = "47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=";

test("the README explains every setting", () => {
  const guide = readFileSync(path.join(import.meta.dirname, "README.md"), "utf8");
  expect(settingNames.filter((name) => !guide.includes(`\`${name}\``))).toEqual([]);
});

test.each([
  ["API_DOMAIN_PRODUCTION", "localhost:8080", "https://learn.example"],
  ["WEB_DOMAINS", "learn.example||www.learn.example", "learn.example, www.learn.example"],
  ["SSL_KEYS", `${KEY}||${KEY}`, `sha256/${KEY}`],
])("an invalid value of the setting %s is reported", (name, right, wrong) => {
  expect(wrongSettings({ [name]: right })).toEqual([]);
  expect(wrongSettings({ [name]: wrong })).toEqual([expect.stringContaining(name)]);
});

test("a build for a demo server needs the settings of that server", () => {
  const missing = missingSettings({ API_SERVER_CHOICE: "2", ARCHIVE_ENCRYPTION_SALT: "salt" });
  expect(missing).toContain("API_DOMAIN_DEMO_1");
  expect(missing).toContain("SIGNATURE_KEY_DEMO_IF");
  expect(missing).not.toContain("ARCHIVE_ENCRYPTION_SALT");
  expect(missing).not.toContain("API_DOMAIN_PRODUCTION");
});

test("the settings of the local server are valid and complete", () => {
  const settings = settingsFor("localhost:8080");
  expect(wrongSettings(settings)).toEqual([]);
  expect(missingSettings(settings)).toEqual([]);
});
