import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityType } from "@/core/shared/EntityType";
import type { ContentType } from "@/database/content/ContentType";
import { Entity } from "@/database/entities/Entity";
import type { FlashcardType } from "@/database/flashcards/FlashcardType";
import { DetailsButtonState, type DetailsSituation, getDetailsButtons } from "./detailsButtons";

const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

const itemOf = (type: EntityType, record: object = {}): Entity =>
  Object.assign(new Entity(), { type }, record);
const content = (change: Partial<ContentType> = {}) => ({
  content: { id: 1, lessonId: "abc", featuredCount: 9, ...change },
});
const set = (wordsCount: number, isOfficial = 1) => ({
  flashcard: { id: 1, wordsCount, isOfficial } as unknown as FlashcardType,
});

/** Lists the buttons with their states, such as "Video current, Lesson, Quiz (off), Vocab". */
const buttonsOf = (situation: Partial<DetailsSituation>) =>
  getDetailsButtons({
    entity: itemOf(EntityType.VIDEO, content()),
    watched: { isWatched: false, isLessonWatched: false, watchCount: 0 },
    progress: LEARNING,
    isConnected: true,
    isDownloaded: false,
    ...situation,
  })
    .map(({ title, state, isDisabled }) => {
      const name = state.replace("DetailsButtonState", "").toLowerCase();
      return [title, ...(state === DetailsButtonState.NONE ? [] : [name])]
        .concat(isDisabled ? "(off)" : [])
        .join(" ");
    })
    .join(", ");

test.each([
  ["nothing", LEARNING, 0, false, "Video current, Lesson, Quiz, Vocab"],
  ["the video", LEARNING, 1, false, "Video completed, Lesson current, Quiz, Vocab"],
  ["only the lesson", LEARNING, 0, true, "Video current, Lesson completed, Quiz, Vocab"],
  [
    "the video and its lesson",
    LEARNING,
    1,
    true,
    "Video completed, Lesson completed, Quiz current, Vocab",
  ],
  ["nothing", NEED_REVIEW, 0, false, "Video, Lesson, Quiz current_review, Vocab"],
  [
    "the video and its lesson",
    NEED_REVIEW,
    1,
    true,
    "Video review, Lesson review, Quiz current_review, Vocab",
  ],
  ["nothing", LEARNED, 0, false, "Video current, Lesson, Quiz completed, Vocab"],
  [
    "the video and its lesson",
    LEARNED,
    1,
    true,
    "Video current_completed, Lesson completed, Quiz completed, Vocab",
  ],
  [
    "the video twice and its lesson",
    LEARNED,
    2,
    true,
    "Video completed, Lesson completed, Quiz completed, Vocab",
  ],
])(
  "the right button is marked as the next step if the learner has watched %s and the status is %s",
  (_what, progress, watchCount, lesson, buttons) => {
    const watched = { isWatched: watchCount > 0, isLessonWatched: lesson, watchCount };
    expect(buttonsOf({ progress, watched })).toBe(buttons);
  },
);

const vocab = itemOf(EntityType.VOCAB, set(3));
const review = (count: number) =>
  itemOf(EntityType.RFR, { srs: { wordsCount: count, captionsCount: 0 } });

test.each([
  [
    "an audio item without a lesson",
    itemOf(EntityType.AUDIO, content({ lessonId: " " })),
    "Audio current, Quiz, Vocab",
    "Audio current (off), Quiz (off), Vocab",
  ],
  [
    "a video",
    itemOf(EntityType.VIDEO, content()),
    "Video current, Lesson, Quiz, Vocab",
    "Video current (off), Lesson, Quiz (off), Vocab",
  ],
  [
    "a flashcard set",
    itemOf(EntityType.FLASHCARD, set(3)),
    "Quiz current, Vocab",
    "Quiz current (off), Vocab",
  ],
  [
    "an empty flashcard set",
    itemOf(EntityType.FLASHCARD, set(0, 0)),
    "Quiz current (off), Vocab",
    "Quiz current (off), Vocab",
  ],
  ["the vocabulary", vocab, "Quiz current, Vocab", "Quiz current (off), Vocab"],
  ["the known words", itemOf(EntityType.ALREADY_KNOWN, set(3)), "Vocab", "Vocab"],
])("shows the right buttons for %s, online and offline", (_name, entity, online, offline) => {
  expect(buttonsOf({ entity })).toBe(online);
  expect(buttonsOf({ entity, isConnected: false })).toBe(offline);
});

test("for reviews, the next step is the quiz, which is disabled if nothing is due", () => {
  const progress = NEED_REVIEW;
  expect(buttonsOf({ entity: review(2), progress })).toBe("Quiz current_review, Vocab");
  expect(buttonsOf({ entity: review(0), progress })).toBe("Quiz current_review (off), Vocab");
});

test("offline, downloaded audio plays and quizzes work, but videos can't be watched", () => {
  const offline = { isConnected: false, isDownloaded: true };
  expect(buttonsOf(offline)).toBe("Video current (off), Lesson, Quiz, Vocab");
  const audio = itemOf(EntityType.AUDIO, content({ lessonId: null }));
  expect(buttonsOf({ entity: audio, ...offline })).toBe("Audio current, Quiz, Vocab");
});
