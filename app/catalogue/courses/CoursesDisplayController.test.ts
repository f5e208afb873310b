/*
 * Fills a database with one parent course, four courses below it and their items, then checks what
 * `loadData` returns for levels 1 and 2. The rows cover a course without items, a course of
 * another level, a link to a missing item and links stored out of order.
 */
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { CoursesDisplayController } from "./CoursesDisplayController";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the course list contains the courses of the chosen levels, except for empty courses", async () => {
  const course = (pk: number, difficulty = 1) => ({
    pk,
    title: `C${pk}`,
    type: "playlist",
    difficulty,
  });
  let pk = 0;
  const link = (course: number, entity_type: string, entity: number, weight: number) => {
    pk += 1;
    return { pk, course, entity, entity_type, weight, date: 1 };
  };
  await installDatabase();
  await fillDatabase({
    QVCourse: [
      { pk: 1, type: "course", difficulty: 1 },
      course(5),
      course(6),
      course(7),
      course(8, 3),
    ],
    QVCourseEntity: [
      ...[5, 6, 7, 8].map((id) => link(1, "playlist", id, id)),
      link(6, "deck", 3, 2),
      link(6, "content", 2, 1),
      link(7, "content", 1, 1),
      link(7, "content", 404, 2),
    ],
    QVContent: [
      { pk: 1, content_type: "video" },
      { pk: 2, content_type: "audio" },
    ],
    QVFlashcard: [{ pk: 3, is_official: 1 }],
  });
  const units = await new CoursesDisplayController([1, 2]).loadData();
  // Course 5 has no links and course 8 has level 3, so both drop out, and course 7 gets index 1.
  // In course 6, weight 1 puts the audio before the deck, although its row comes second. Content
  // 404 has no row and is left out.
  expect(
    units.map(({ course, index, data }) => [
      course.getId(),
      index,
      data.map((item) => `${item.getTag()} of ${item.parentCourseId}`),
    ]),
  ).toEqual([
    [6, 0, ["audio-2 of 6", "flashcard-3 of 6"]],
    [7, 1, ["video-1 of 7"]],
  ]);
});
