import { GenresLoader } from "@/auth/genres/GenresLoader";
import { ExploreController } from "@/catalogue/explore/ExploreController";
import { ContentFilterProgress } from "@/core/shared/ContentFilterProgress";
import { ContentFilterSorting } from "@/core/shared/ContentFilterSorting";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { compare } from "./compare";

const TOPICS = 40;
const FORMATS = 12;
const CONTENTS = 10_000;

const numbersTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Contents of two topics and one format each, a third of them begun. */
export async function fillCatalogue(count: number): Promise<void> {
  const database = await CurrentDatabase.get();
  await database.execute("BEGIN");
  for (const table of ["QVContent", "QVContentTopic", "QVTopic", "QVFormat", "QVProgress"]) {
    await database.execute(`DELETE FROM ${table}`);
  }
  const name = (id: number) => [id, `Number ${id}`];
  await database.executeMany("INSERT INTO QVTopic (pk, name) VALUES (?, ?)", numbersTo(TOPICS).map(name));
  await database.executeMany("INSERT INTO QVFormat (pk, name) VALUES (?, ?)", numbersTo(FORMATS).map(name));
  await database.executeMany(
    `INSERT INTO QVContent (pk, title_eng, content_type, difficulty, durationsec, durationhms,
      featured_words, format, public, lessonid) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)`,
    numbersTo(count).map((id) => [
      id,
      `A story about the number ${id}`,
      id % 3 ? "video" : "audio",
      1 + (id % 6),
      60 + id % 60,
      `1:${10 + (id % 50)}`,
      20,
      1 + (id % FORMATS),
      1_700_000_000 + ((id * 7919) % count),
      null,
    ]),
  );
  await database.executeMany(
    "INSERT INTO QVContentTopic (content_id, topic_id) VALUES (?, ?)",
    numbersTo(count).flatMap((id) => [
      [id, 1 + (id % TOPICS)],
      [id, 1 + ((id + 1 + (id % 7)) % TOPICS)],
    ]),
  );
  await database.executeMany(
    "INSERT INTO QVProgress (content, learned, strength) VALUES (?, ?, ?)",
    numbersTo(count / 3).map((id) => [id * 3, id % 101, id % 50]),
  );
  await database.execute("COMMIT");
}

beforeAll(async () => {
  await installDatabase();
  await fillCatalogue(CONTENTS);
  await GenresLoader.getInstance().init();
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

const BARE = {
  contents: `SELECT c.pk, title_eng, content_type, durationsec, durationhms, arecaptdownl,
    featured_words, c.difficulty, VIEWS_COUNT, public, lessonid, format, learned, strength
    FROM QVContent c LEFT JOIN QVProgress p ON p.content = c.pk ORDER BY difficulty`,
  topics: "SELECT topic_id, GROUP_CONCAT(content_id) AS ids FROM QVContentTopic GROUP BY topic_id",
  flashcards: "SELECT * FROM QVFlashcard LEFT JOIN QVProgress p ON p.flashcard = QVFlashcard.pk",
};

test("the whole page", async () => {
  const choices = {
    difficulty: [],
    progress: ContentFilterProgress.ALL,
    sorting: ContentFilterSorting.RECOMMENDED,
    level: 1,
  };
  await compare("all sections of 10,000 contents, 40 topics and 12 formats", 2, {
    ours: () => new ExploreController(choices).loadAllSections(),
    bare: () => Promise.all(Object.values(BARE).map((text) => CurrentDatabase.getList(text))),
  });
});
