import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { SqlValue } from "@/platform/sqlite/types";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";
import { ToastStatus, VocabAppender } from "./VocabAppender";

const LEARNER = 7;
const WORD = 1;
const VIDEO = 9;
const { ADDED, NOT_PLAYABLE, WAS_EXIST_BEFORE } = ToastStatus;

const row = async () => {
  const stored = await new VocabFetcher().fetchVocabByDefinition(LEARNER, WORD);
  if (!stored) return;
  const { contentId, isVisible, isAlreadyKnown, isAddedByUser } = stored;
  return [contentId, isVisible, isAlreadyKnown, isAddedByUser];
};

beforeEach(async () => {
  await installDatabase();
  await fillDatabase({
    QVDefinition: [
      { pk: WORD, use_examples: 1, has_examples: 1 },
      { pk: 2, use_examples: 0, has_examples: 1 },
    ],
    QVVocab: [],
    QVOfflineConnection: [],
  });
});

test.each<[what: string, stored: number[] | undefined, answer: ToastStatus, undone: unknown[]]>([
  ["adding a new word can be undone", undefined, ADDED, [null, 0, 0, 0]],
  ["adding a hidden word can be undone", [0, 0, 0, 0], ADDED, [null, 0, 0, 0]],
  ["adding a known word can be undone", [0, 1, 1, 1], ADDED, [null, 1, 1, 1]],
  [
    "adding a word that is already in the vocabulary can be undone",
    [0, 1, 0, 1],
    ADDED,
    [null, 1, 0, 1],
  ],
  [
    "adding a word that was already added from another video can be undone",
    [5, 1, 0, 0],
    ADDED,
    [5, 1, 0, 0],
  ],
  [
    "a word that was already added from the same video can be removed",
    [VIDEO, 1, 0, 0],
    WAS_EXIST_BEFORE,
    [null, 0, 0, 0],
  ],
])("%s", async (_, stored, answer, undone) => {
  if (stored) {
    const [content, isvisible, isalreadyknown, addedbyuser] = stored;
    const state = { isvisible, isalreadyknown, addedbyuser, content: content || null };
    const key = { user: LEARNER, definition: WORD, adddate: 1 };
    await fillDatabase({ QVVocab: [{ ...key, ...state } as Record<string, SqlValue>] });
  }
  const appender = new VocabAppender(WORD, LEARNER);
  expect(await appender.add(VIDEO)).toBe(answer);
  expect(await row()).toEqual([VIDEO, 1, 0, 0]);
  expect(VocabAddedStore.getState().vocabData).toEqual(answer === ADDED ? { [VIDEO]: WORD } : {});
  const isKept = await (answer === ADDED ? appender.undo() : appender.remove());
  expect(await row()).toEqual(undone);
  expect(isKept).toBe(await new VocabFetcher().isDefinitionExistsInVocab(WORD, LEARNER));
  expect(VocabAddedStore.getState().vocabData).toEqual({});
});

test("a known word no longer counts as known when it is added to the vocabulary", async () => {
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("student")));
  await new VocabSaver().addDefinitionToVocab(WORD, LEARNER, undefined, undefined, true);
  await new SystemFlashcardsRefresher().refreshAlreadyKnownCount();
  const counts = () => {
    const { alreadyKnownCount, vocabCount } = SystemFlashcardsStore.getState().data;
    return [alreadyKnownCount, vocabCount];
  };
  const appender = new VocabAppender(WORD, LEARNER);
  await appender.add(VIDEO);
  await vi.waitFor(() => expect(counts()).toEqual([0, 1]));
  await appender.undo();
  await vi.waitFor(() => expect(counts()).toEqual([1, 0]));
});

test("a word without usable examples isn't added to the vocabulary", async () => {
  expect(await new VocabAppender(2, LEARNER).add(VIDEO)).toBe(NOT_PLAYABLE);
  expect(await CurrentDatabase.getList("SELECT * FROM QVVocab")).toEqual([]);
});

test("a word from a video still belongs to the video if the learner adds the word again elsewhere", async () => {
  await new VocabAppender(WORD, LEARNER).add(VIDEO);
  await new VocabSaver().addDefinitionToVocab(WORD, LEARNER, undefined, undefined, false, true);
  expect(await row()).toEqual([VIDEO, 1, 0, 1]);
});
