/*
 * Checks what `rescueLearnerRows` saves from a damaged file. Before each test, learner 8's rows
 * are set aside and learner 7's are written to the open tables. `replaceFile` then copies that
 * file elsewhere, damages the copy if asked, installs a new database and runs the rescue, after
 * which the tests query the new file.
 */
import { files } from "@/platform/files/index.node";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { rescueLearnerRows } from "./rescueLearnerRows";
import { stashRows } from "./stashedRows";

const PAGE = 4096;
/**
 * Several times the 1000 rows that the rescue reads at once, so that damage in one portion leaves
 * others readable.
 */
const ENTRIES_COUNT = 5000;

afterAll(() => DatabaseFactory.forceCloseDatabase());

const pathOf = (code: string) =>
  DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);

/**
 * Copies the learners' data to a new file. If there is a `text`, first damages the page that
 * contains it.
 */
async function replaceFile(text?: string): Promise<void> {
  const [damaged, path] = [pathOf("ja-en"), pathOf("es-en")];
  // Closed before its bytes are read, because SQLite may keep committed rows outside the main file
  // while a connection is open.
  await DatabaseFactory.forceCloseDatabase();
  const bytes = Buffer.from(await files.readBytes(path));
  // Rounds down to the start of the page: a match at byte 10,000 gives 2 * 4096 = 8192.
  // Overwriting the page's first bytes destroys its header, so SQLite can't read it.
  const page = text ? Math.floor(bytes.indexOf(text) / PAGE) * PAGE : 0;
  if (page) bytes.fill(7, page, page + 100);
  await files.writeBytes(damaged, bytes);
  await installDatabase();
  await DatabaseFactory.forceCloseDatabase();
  await rescueLearnerRows(damaged, path);
}

beforeEach(async () => {
  await installDatabase();
  await fillDatabase({ QVUser: [{ pk: 8 }], QVVocab: [{ definition: 1, user: 8 }] });
  await stashRows(await CurrentDatabase.get(), 8);
  await fillDatabase({
    QVUser: [{ pk: 7, lastvocsync: 50, listsyncdate: 50 }],
    QVFlashcardWord: [
      { flashcard: 1001, definition: 4 },
      { flashcard: 77, definition: 6 },
      { flashcard: 77, definition: 5 },
    ],
    QVOfflineList: Array.from({ length: ENTRIES_COUNT }, (_, place) => ({
      listtype: "word-answer",
      additional: `entry ${place}.`,
    })),
  });
  // Makes 77 the learner's own set, whose words are copied. Those of set 1001 aren't.
  await CurrentDatabase.execute("INSERT INTO QVFlashcard (pk, is_official) VALUES (77, 0)");
});

test("the data of all learners is copied from a damaged database to the new one", async () => {
  await replaceFile();
  // The word sync date lasts, but `listsyncdate` belongs to the catalog and is reset.
  expect(await CurrentDatabase.getList("SELECT * FROM QVUser")).toMatchObject([
    { pk: 7, lastvocsync: 50, listsyncdate: null },
  ]);
  expect(await CurrentDatabase.getColumn("SELECT definition FROM QVVocab_of_8")).toEqual([1]);
  const words = "SELECT definition FROM QVFlashcardWord WHERE flashcard = 77 ORDER BY pk";
  // The words get new keys, so this order only survives because `readRows` reverses what it has
  // read from newest to oldest.
  expect(await CurrentDatabase.getColumn(words)).toEqual([6, 5]);
  const official = "SELECT count(*) FROM QVFlashcardWord WHERE flashcard = 1001";
  expect(await CurrentDatabase.getValue(official)).toBeGreaterThan(1);
});

test("the latest rows of a damaged table are copied to the new database", async () => {
  // Portions are read from entry 4999 downwards. The first three reach entry 2000, and the fourth,
  // 1999 to 1000, hits the damage, so about 3000 rows are saved.
  await replaceFile("entry 1000.");
  const entries = await CurrentDatabase.getColumn("SELECT additional FROM QVOfflineList");
  expect(entries.length).toBeGreaterThan(ENTRIES_COUNT / 2);
  expect(entries.at(-1)).toBe(`entry ${ENTRIES_COUNT - 1}.`);
  // Since rows were lost, even the lasting dates are reset.
  expect(await CurrentDatabase.getColumn("SELECT lastvocsync FROM QVUser")).toEqual([null]);
});

test("rows that belong to no learner aren't copied from a damaged database", async () => {
  // The highest user ID is now 0, which counts as no owner, so only tables set aside for a certain
  // learner are copied.
  await fillDatabase({ QVUser: [{ pk: 0 }], QVFluency: [{ definition: 1 }] });
  await replaceFile();
  expect(await CurrentDatabase.getColumn("SELECT definition FROM QVFluency")).toEqual([]);
  expect(await CurrentDatabase.getColumn("SELECT definition FROM QVVocab_of_8")).toEqual([1]);
});
