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
 * What an earlier version of the application kept in a named preferences file of Android. Those
 * files lie beside the directory for lasting files; without one there are no values.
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
