import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityProgressManager } from "./EntityProgressManager";

const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

test.each([
  ["a new video counts as not learned yet", LEARNING, "content-1", 0, 0, true],
  ["an almost learned video counts as not learned yet", LEARNING, "content-1", 99.5, 100, true],
  [
    "a learned video with a strength of 99 percent is due for review",
    NEED_REVIEW,
    "content-1",
    100,
    99,
    true,
  ],
  [
    "a learned flashcard set with full strength counts as learned",
    LEARNED,
    "flashcard-1",
    100,
    100,
    true,
  ],
  ["the list of words to review is always due for review", NEED_REVIEW, "rfr-0", 0, 0, false],
  ["the list of known words always counts as learned", LEARNED, "alreadyKnown-0", 0, 0, false],
  ['the list "My Vocab" counts as not learned yet', LEARNING, "vocab-0", 0, 0, false],
  ["a missing item counts as not learned yet", LEARNING, "", 0, 0, false],
])("%s", (_name, status, tag, learned, strength, isAllowed) => {
  const progress = new EntityProgressManager(tag, learned, strength);
  expect([progress.getStatus(), progress.isProgressAllowed()]).toEqual([status, isAllowed]);
});
