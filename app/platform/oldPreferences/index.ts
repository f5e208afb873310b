import { files } from "../files";

export type OldPreferences = Readonly<Record<string, string | number>>;

const ENTRY =
  /<string name="([^"]*)">([^<]*)<\/string>|<(?:int|long) name="([^"]*)" value="(-?\d+)"/g;

const ESCAPED: Readonly<Record<string, string>> = {
  amp: "&",
  apos: "'",
  gt: ">",
  lt: "<",
  quot: '"',
};

const unescaped = (text: string) =>
  text.replace(/&(?:#(\d+)|(\w+));/g, (whole, code, name) =>
    code ? String.fromCodePoint(Number(code)) : (ESCAPED[name] ?? whole),
  );

/**
 * Reads a file of Android's shared preferences, in which earlier versions of the app stored values.
 * These files are next to the document directory. If the file is missing, there are no values.
 */
export async function readOldPreferences(name: string): Promise<OldPreferences> {
  const path = files.directories.document?.replace(/[^/]+\/$/, `shared_prefs/${name}.xml`);
  if (!path || !(await files.exists(path))) return {};

  const entries = [...(await files.readText(path)).matchAll(ENTRY)].map(
    ([, textName, text = "", name = "", value]) =>
      textName === undefined
        ? [unescaped(name), Number(value)]
        : [unescaped(textName), unescaped(text)],
  );
  return Object.fromEntries(entries);
}
