import { readFileSync } from "node:fs";
import { addTexts, dictionaries, removeTexts } from "./texts/dictionaryFiles";
import { type TextFaults, textFaults } from "./texts/textFaults";
import { textsInFolder } from "./texts/textsInCode";

function print({ missing, spoilt, unused }: TextFaults): void {
  const forms = Object.entries(missing).map(([text, locales]) => [
    text,
    Object.fromEntries(locales.map((locale) => [locale, ""])),
  ]);
  if (forms.length > 0) console.log(JSON.stringify(Object.fromEntries(forms), null, 2));
  console.error(
    [
      `${forms.length} texts need a translation${forms.length > 0 ? " (fill in the above)" : ""}`,
      `${spoilt.length} translations have errors`,
      ...spoilt,
      `${unused.length} texts are no longer used`,
      ...unused.map((text) => JSON.stringify(text)),
    ].join("\n"),
  );
}

const faults = async () => textFaults(new Set(textsInFolder("app").keys()), await dictionaries());

async function run([command, file]: string[]): Promise<void> {
  if (command === undefined) print(await faults());
  else if (command === "add") await addTexts(JSON.parse(readFileSync(file ?? 0, "utf8")));
  else if (command === "clean") await removeTexts((await faults()).unused);
  else throw new Error(`Unknown command "${command}": use "add [FILE]" or "clean"`);
}

run(process.argv.slice(2)).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
