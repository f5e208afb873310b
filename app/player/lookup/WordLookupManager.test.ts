import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import type { WordType } from "@/database/words/WordType";
import { WordLookupManager, WordLookupShowState } from "./WordLookupManager";

const go = vi.fn();
const navigator = { go } as unknown as AppNavigator;
const word = (traditional: string, rest: Partial<WordType> = {}) =>
  ({ traditional, ...rest }) as WordType;

beforeEach(() => go.mockClear());

const openFile = async (code: string) => {
  await installDatabase(code);
  await fillDatabase({
    QVDefinition: [
      { pk: 1, entity_trad: "Banco", frequency: 1 },
      { pk: 2, entity_trad: "banco", frequency: 5 },
      { pk: 3, entity_trad: "學習", entity_simpl: "学习", frequency: 5 },
    ],
  });
};

test.each<[what: string, pair: string, tapped: WordType, shown: number[], opened?: number]>([
  [
    "on a word that isn't linked to a definition shows all definitions with the same spelling",
    "es-en",
    word(" BANCO "),
    [2, 1],
  ],
  [
    "on a word that is linked to a definition opens the page of the definition",
    "es-en",
    word("banco", { definitionId: 1 }),
    [],
    1,
  ],
  ["on a name has no effect", "es-en", word("Banco", { definitionId: 1, ignored: 1 }), []],
  ["on an ellipsis has no effect", "es-en", word("…"), []],
  ["on a word that isn't in the dictionary has no effect", "es-en", word("xyz"), []],
  [
    "on a Chinese word shows its definition even if the two aren't linked",
    "zh-en",
    word("學習", { simplified: "学习" }),
    [3],
  ],
  ["on a German word that isn't linked to a definition has no effect", "de-en", word("banco"), []],
])("a tap %s", async (_, pair, tapped, shown, opened) => {
  await openFile(pair);
  const manager = new WordLookupManager(navigator);
  const isSelected = await manager.onWordPressed({ word: tapped, parentContentId: 9 });
  expect(isSelected).toBe(shown.length > 0);
  expect(manager.getCurrentState().definitions.map(({ id }) => id)).toEqual(shown);
  const page = [PAGES.WORD_LOOKUP.STACK, { definitionId: opened, contentId: 9 }];
  expect(go.mock.calls).toEqual(opened ? [page] : []);
});

test("a word looks selected until the tooltip closes or another word is tapped", async () => {
  await openFile("es-en");
  const manager = new WordLookupManager(navigator);
  const states: WordLookupShowState[] = [];
  manager.setStateListeners([({ showState }) => states.push(showState)]);
  const onUnpress = vi.fn();
  const slow = manager.onWordPressed({ word: word("Banco"), onUnpress });
  const latest = manager.onWordPressed({ word: word("banco"), onUnpress });
  expect(onUnpress).toHaveBeenCalledTimes(1);
  expect(await Promise.all([slow, latest])).toEqual([false, true]);
  manager.hideTooltip();
  expect(onUnpress).toHaveBeenCalledTimes(2);
  expect(states).toEqual([WordLookupShowState.SHOW, WordLookupShowState.NONE]);
});
