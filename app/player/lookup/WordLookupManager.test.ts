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

test.each<[pair: string, what: string, tapped: WordType, shown: number[], opened?: number]>([
  ["es-en", "a word without a definition", word(" BANCO "), [2, 1]],
  ["es-en", "a word with a definition", word("banco", { definitionId: 1 }), [], 1],
  ["es-en", "a name", word("Banco", { definitionId: 1, ignored: 1 }), []],
  ["es-en", "an ellipsis", word("…"), []],
  ["es-en", "an unknown word", word("xyz"), []],
  ["zh-en", "a word in simplified characters", word("學習", { simplified: "学习" }), [3]],
  ["de-en", "a German word without a definition", word("banco"), []],
])("%s: a tap on %s shows the right definitions", async (pair, _, tapped, shown, opened) => {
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
