import { writeFileSync } from "node:fs";
import { DICTIONARIES, type Dictionary } from "@/i18n/dictionaries";
import { run } from "../run";
import { isNeeded, withoutMarkers } from "./textFaults";

const fileOf = (locale: string) => `app/i18n/dictionaries/${locale}.ts`;

export async function dictionaries(): Promise<Record<string, Dictionary>> {
  const entries = Object.entries(DICTIONARIES).map(async ([locale, load]) => [
    locale,
    await load(),
  ]);
  return Object.fromEntries(await Promise.all(entries));
}

async function write(changed: Record<string, Dictionary>): Promise<void> {
  for (const [locale, dictionary] of Object.entries(changed)) {
    const sorted = Object.fromEntries(
      Object.entries(dictionary).sort(([a], [b]) => (a < b ? -1 : 1)),
    );
    writeFileSync(fileOf(locale), `export const ${locale} = () => (${JSON.stringify(sorted)});\n`);
  }
  const args = ["format", "--write", "app/i18n/dictionaries"];
  const { ok, output } = await run("@biomejs/biome/bin/biome", args);
  if (!ok) throw new Error(output);
}

/** Adds translations, given by English text and language, to the dictionaries. Skips empty ones. */
export async function addTexts(texts: Record<string, Record<string, string>>): Promise<void> {
  const changed = await dictionaries();
  for (const [text, translations] of Object.entries(texts)) {
    const entries = isNeeded("en", text)
      ? { ...translations, en: withoutMarkers(text) }
      : translations;
    for (const [locale, translation] of Object.entries(entries)) {
      if (!(locale in changed)) throw new Error(`There is no dictionary "${locale}"`);
      if (translation !== "") changed[locale] = { ...changed[locale], [text]: translation };
    }
  }
  await write(changed);
}

export async function removeTexts(texts: readonly string[]): Promise<void> {
  const isKept = ([text]: [string, string]) => !texts.includes(text);
  await write(
    Object.fromEntries(
      Object.entries(await dictionaries()).map(([locale, dictionary]) => [
        locale,
        Object.fromEntries(Object.entries(dictionary).filter(isKept)),
      ]),
    ),
  );
}
