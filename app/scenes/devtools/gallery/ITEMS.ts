import { EntityCreator } from "@/database/entities/EntityCreator";

const media = { DURATION: "1:05", DUE: 1_788_000_000, WORDS: 24, LESSONID: null };
export const ITEMS = [
  ...EntityCreator.getListWithDatabaseData([
    { ...media, PK: 1, TYPE: "video", TITLE: "Begun, and hard", DIFFICULTY: 6 },
    { ...media, PK: 2, TYPE: "audio", TITLE: "To be reviewed, with a long title", DIFFICULTY: 3 },
    {
      PK: 1001,
      TYPE: "flashcard",
      TITLE: "A learned set",
      DIFFICULTY: 1,
      IS_OFFICIAL: 1,
      WORDS: 9,
    },
    { PK: -1, TYPE: "flashcard", TITLE: "An own set without a picture", IS_OFFICIAL: 0, WORDS: 1 },
  ]),
  EntityCreator.getVocabEntity(120),
];
