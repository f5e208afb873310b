/*
 * Tests how the current pair is stored and restored, how pairs are found by URL part, and which
 * rules apply to which pairs. `launch` imitates a start of the app with fresh modules and a map as
 * the device's storage. Passing the code from one map to the next `launch` imitates a restart. The
 * last test does without `launch` and uses the store imported here.
 */
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { keyValueStore } from "@/platform/keyValue";

/**
 * Written out in full, so the restart test fails if the app's storage key changes.
 */
const CODE = "language_current_code";

/** Starts the app with this language code stored on the device. */
async function launch(storedCode?: string) {
  // Without this, the import below would return the module already loaded, which still remembers
  // the current pair of the last launch.
  vi.resetModules();
  const { fakeKeyValues } = await import("@/platform/keyValue/index.node");
  const stored = new Map(storedCode === undefined ? [] : [[CODE, storedCode]]);
  fakeKeyValues(stored);
  const { LanguageFactory } = await import("./LanguageFactory");
  return { factory: LanguageFactory, stored };
}

test("the chosen language pair survives a restart", async () => {
  const { factory, stored } = await launch();
  expect(factory.getCurrent()).toMatchObject({ code: "en-en", bcp47: "en-US", title: "English" });
  const italian = factory.getByCode("it-en");
  if (italian) factory.setCurrent(italian);
  // If "it-en" were missing from the list, this would fail too, because `getCurrent` falls back to
  // the default pair.
  expect(factory.getCurrent()).toBe(italian);
  expect((await launch(stored.get(CODE))).factory.getCurrent().title).toBe("Italian");
});

test("the app uses English if the stored language code is unknown", async () => {
  const { factory, stored } = await launch("fr-de");
  expect(factory.getCurrent().code).toBe("en-en");
  expect(stored.get(CODE)).toBe("fr-de");
});

test("every language pair can be found by its part of the server's URLs", async () => {
  const { factory } = await launch();
  for (const pair of factory.getList()) {
    const linkPart = factory.getHelper(pair).getLinkPart();
    // Compares codes, because each lookup builds a new object.
    expect(factory.createWithLinkPart(linkPart)?.code).toBe(pair.code);
  }
});

// Upper and lower case matter in the language code but not in the name.
test.each([
  ["ja/English", "en-ja"],
  ["JA/english", undefined],
  ["english", "en-en"],
  ["a/b/c", undefined],
  ["", undefined],
])("the language pair for the URL part %j is %s", async (linkPart, code) => {
  expect((await launch()).factory.createWithLinkPart(linkPart)?.code).toBe(code);
});

test("only Chinese and Japanese have transcriptions", async () => {
  const { factory } = await launch();
  const pairs = factory.getList().map((pair) => factory.getHelper(pair));
  // Gives the codes of the pairs for which a rule holds, in the order of the list: "en-ja" comes
  // before "en-ko".
  const codes = (isTrue: (pair: (typeof pairs)[0]) => boolean) =>
    pairs.filter(isTrue).map((pair) => pair.getLanguage().code);
  expect(codes((pair) => pair.isWithHieroglyph())).toEqual(["zh-en", "ja-en", "ko-en"]);
  expect(codes((pair) => pair.isWithTranscription())).toEqual(["zh-en", "ja-en"]);
  expect(codes((pair) => !pair.isHasSentenceTranslations())).toEqual(["en-en"]);
  expect(codes((pair) => !pair.isAcceptableMultipleDefinition())).toEqual(["de-en", "ru-en"]);
  expect(codes((pair) => pair.isIgnoreLockedField())).toEqual(["en-ja", "en-ko"]);
  const ofEnglishSpeakers = codes(() => true).filter((code) => code.endsWith("-en"));
  expect(codes((pair) => pair.isDefaultLocale())).toEqual(ofEnglishSpeakers);
  const english = factory.getByCode("en-ru");
  // The pair's full name is longer. Without the pair, `getHelper` would use the current one,
  // English, and this would fail.
  expect(factory.getHelper(english).getShortTitle()).toBe("Английский");
});

test("the current language is stored, but a running language change isn't", () => {
  CurrentLanguageStore.getState().setIsLoading(true);
  CurrentLanguageStore.getState().setCode("ja-en");
  // The closing brace right after the code shows that `isLoading` isn't stored beside it.
  expect(String(keyValueStore.get("app-current-language"))).toContain('{"code":"ja-en"}');
});
