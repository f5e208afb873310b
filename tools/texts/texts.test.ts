import { dictionaries } from "./dictionaryFiles";
import { textFaults } from "./textFaults";
import { textsIn, textsInFolder } from "./textsInCode";

test("all translatable texts are found in the code", () => {
  const code = `
    // _("not this")
    <Text>{_("Don't")} isn't {_('Say "hi" to {0}', _("inner"), "name")}</Text>
    title: uiText("Later"), _(kind === "video" ? "Watch" : isNew ? \`Listen\` : names["key"]),
    array_("no"), _(name), _(titleOf("no"))`;
  expect(textsIn(code)).toEqual(["Don't", 'Say "hi" to {0}', "inner", "Later", "Watch", "Listen"]);
});

test("missing, wrong and unused translations are reported", () => {
  const texts = new Set(["Back", "{0} of {1}", "Read %1%this%1%", "%1%this%1%"]);
  const en = { "Read %1%this%1%": "Read this", "%1%this%1%": "this" };
  const it = {
    "{0} of {1}": "{0} su",
    "Read %1%this%1%": "Leggi qui",
    "%1%this%1%": "questo",
    Old: "Vecchio",
  };
  expect(textFaults(texts, { en, it })).toEqual({
    missing: { Back: ["it"] },
    spoilt: [
      'it: "{0} of {1}" needs {0} {1}',
      'it: "Read %1%this%1%" lacks the words of %1%this%1%',
    ],
    unused: ["Old"],
  });
});

test("every dictionary contains all texts that need a translation, and no others", async () => {
  const faults = textFaults(new Set(textsInFolder("app").keys()), await dictionaries());
  expect(faults, "run `node --import tsx tools/texts.ts` to see how to fix this").toEqual({
    missing: {},
    spoilt: [],
    unused: [],
  });
});
