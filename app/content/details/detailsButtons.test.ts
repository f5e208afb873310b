/*
 * Checks which buttons an item gets, which one marks the next step and which look disabled. Each
 * test describes a situation by its differences from a default one: a connected learner who has
 * watched nothing of a video with a lesson that isn't downloaded. `buttonsOf` passes it to
 * `getDetailsButtons` and turns the result into one line of text, so that a single comparison
 * covers order, titles, states and disabled buttons. No database is involved, because the items
 * are built in memory.
 */
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityType } from "@/core/shared/EntityType";
import type { ContentType } from "@/database/content/ContentType";
import { Entity } from "@/database/entities/Entity";
import type { FlashcardType } from "@/database/flashcards/FlashcardType";
import { DetailsButtonState, type DetailsSituation, getDetailsButtons } from "./detailsButtons";

const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

/**
 * Assigns the fields to a real `Entity`, so that its methods are available to the code under test.
 */
const itemOf = (type: EntityType, record: object = {}): Entity =>
  Object.assign(new Entity(), { type }, record);
/**
 * The default `lessonId` gives a video its Lesson button. Tests pass a blank or null one for an
 * item without a lesson.
 */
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
      // The enum values carry their type as a prefix: "DetailsButtonStateCURRENT_REVIEW" becomes
      // "current_review".
      const name = state.replace("DetailsButtonState", "").toLowerCase();
      // A button without a state is listed by its title alone, so "Lesson" means that it is shown
      // but not marked.
      return [title, ...(state === DetailsButtonState.NONE ? [] : [name])]
        .concat(isDisabled ? "(off)" : [])
        .join(" ");
    })
    .join(", ");

// After the name, each row holds the progress, the watch count, whether the lesson was watched,
// and the expected buttons. With LEARNED and a watched lesson, a count of 1 gives "Video
// current_completed", while 2 reaches the limit in the rule and gives "Video completed", which
// leaves no button current.
test.each([
  [
    "the next step is the video if the learner has watched nothing",
    LEARNING,
    0,
    false,
    "Video current, Lesson, Quiz, Vocab",
  ],
  [
    "the next step is the lesson if the learner has watched the video",
    LEARNING,
    1,
    false,
    "Video completed, Lesson current, Quiz, Vocab",
  ],
  [
    "the next step is the video if the learner has watched only the lesson",
    LEARNING,
    0,
    true,
    "Video current, Lesson completed, Quiz, Vocab",
  ],
  [
    "the next step is the quiz if the learner has watched the video and its lesson",
    LEARNING,
    1,
    true,
    "Video completed, Lesson completed, Quiz current, Vocab",
  ],
  [
    "the next step is the quiz if a review is due and nothing was watched",
    NEED_REVIEW,
    0,
    false,
    "Video, Lesson, Quiz current_review, Vocab",
  ],
  [
    "the next step is the quiz if a review is due and everything was watched",
    NEED_REVIEW,
    1,
    true,
    "Video review, Lesson review, Quiz current_review, Vocab",
  ],
  [
    "the next step is the video if all words are learned and nothing was watched",
    LEARNED,
    0,
    false,
    "Video current, Lesson, Quiz completed, Vocab",
  ],
  [
    "the next step is the video again if all words are learned and everything was watched once",
    LEARNED,
    1,
    true,
    "Video current_completed, Lesson completed, Quiz completed, Vocab",
  ],
  [
    "there is no next step if all words are learned and the video was watched twice",
    LEARNED,
    2,
    true,
    "Video completed, Lesson completed, Quiz completed, Vocab",
  ],
])("%s", (_what, progress, watchCount, lesson, buttons) => {
  // `isWatched` is derived from the count, so a row can't contradict itself.
  const watched = { isWatched: watchCount > 0, isLessonWatched: lesson, watchCount };
  expect(buttonsOf({ progress, watched })).toBe(buttons);
});

const vocab = itemOf(EntityType.VOCAB, set(3));
/**
 * Only the number of due words varies; it decides whether the quiz has items.
 */
const review = (count: number) =>
  itemOf(EntityType.RFR, { srs: { wordsCount: count, captionsCount: 0 } });

// Each row lists the buttons online, then offline without a download. Being offline never changes
// a state, only "(off)": "Quiz current" becomes "Quiz current (off)". Items that can't be played
// start with the quiz as the current step, because there is nothing to watch first. The empty set
// is disabled even online, since the check for items comes after the connection checks and doesn't
// depend on them.
test.each([
  [
    "only the Vocab button of audio works offline if the audio isn't downloaded",
    itemOf(EntityType.AUDIO, content({ lessonId: " " })),
    "Audio current, Quiz, Vocab",
    "Audio current (off), Quiz (off), Vocab",
  ],
  [
    "only the Lesson and Vocab buttons of a video work offline if the video isn't downloaded",
    itemOf(EntityType.VIDEO, content()),
    "Video current, Lesson, Quiz, Vocab",
    "Video current (off), Lesson, Quiz (off), Vocab",
  ],
  [
    "only the Vocab button of a flashcard set works offline if the set isn't downloaded",
    itemOf(EntityType.FLASHCARD, set(3)),
    "Quiz current, Vocab",
    "Quiz current (off), Vocab",
  ],
  [
    "the Quiz button of an empty flashcard set is disabled",
    itemOf(EntityType.FLASHCARD, set(0, 0)),
    "Quiz current (off), Vocab",
    "Quiz current (off), Vocab",
  ],
  [
    "only the Vocab button of the vocabulary works offline",
    vocab,
    "Quiz current, Vocab",
    "Quiz current (off), Vocab",
  ],
  [
    "the list of known words has only the Vocab button",
    itemOf(EntityType.ALREADY_KNOWN, set(3)),
    "Vocab",
    "Vocab",
  ],
])("%s", (_name, entity, online, offline) => {
  expect(buttonsOf({ entity })).toBe(online);
  expect(buttonsOf({ entity, isConnected: false })).toBe(offline);
});

test("the quiz of a review is disabled if no words are due", () => {
  const progress = NEED_REVIEW;
  expect(buttonsOf({ entity: review(2), progress })).toBe("Quiz current_review, Vocab");
  // The state follows from the progress alone, so the quiz stays marked as the next step even when
  // it can't be started.
  expect(buttonsOf({ entity: review(0), progress })).toBe("Quiz current_review (off), Vocab");
});

test("quizzes and audio of downloaded items work offline, but videos don't", () => {
  const offline = { isConnected: false, isDownloaded: true };
  // A video is refused offline before `isDownloaded` is looked at, whereas the quiz is refused
  // only if the item isn't downloaded. The Lesson button never shows "(off)", because
  // `getDetailsButtons` leaves it out of the check.
  expect(buttonsOf(offline)).toBe("Video current (off), Lesson, Quiz, Vocab");
  const audio = itemOf(EntityType.AUDIO, content({ lessonId: null }));
  expect(buttonsOf({ entity: audio, ...offline })).toBe("Audio current, Quiz, Vocab");
});
