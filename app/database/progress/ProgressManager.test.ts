/*
 * Checks which tag each progress row gets in the store, using a freshly installed database.
 */
import { ProgressStore } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { installDatabase } from "../testing/installDatabase";
import { ProgressManager } from "./ProgressManager";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the progress of each item is stored under the item's tag", async () => {
  await installDatabase();
  await CurrentDatabase.execute(
    `INSERT INTO QVProgress (pk, course, content, flashcard, playlist, learned, strength) VALUES
      (1, 7, 12, NULL, NULL, 40, 60), (2, NULL, 0, NULL, NULL, 1, 2), (3, NULL, NULL, NULL, 5, 3, 4)`,
  );
  await new ProgressManager().refreshStore();
  // Row 1 has both a course and a content ID, and the course wins. Row 2 shows that 0 counts as an
  // ID. The "rfr-0" and "vocab-0" entries don't come from the inserted rows.
  expect(ProgressStore.getState().progress).toEqual({
    "rfr-0": { learned: 100, strength: 20 },
    "vocab-0": { learned: 0, strength: 0 },
    "course-7": { learned: 40, strength: 60 },
    "content-0": { learned: 1, strength: 2 },
    "playlist-5": { learned: 3, strength: 4 },
  });
});
