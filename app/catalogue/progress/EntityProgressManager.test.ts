import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityProgressManager } from "./EntityProgressManager";

const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

test.each([
  ["a new video", LEARNING, "content-1", 0, 0, true],
  ["an almost learned video", LEARNING, "content-1", 99.5, 100, true],
  ["a learned video with a strength of 99 percent", NEED_REVIEW, "content-1", 100, 99, true],
  ["a learned flashcard set", LEARNED, "flashcard-1", 100, 100, true],
  ["the list of words due for review", NEED_REVIEW, "rfr-0", 0, 0, false],
  ["the list of known words", LEARNED, "alreadyKnown-0", 0, 0, false],
  ["the vocabulary", LEARNING, "vocab-0", 0, 0, false],
  ["a missing item", LEARNING, "", 0, 0, false],
])("%s has the status %s", (_name, status, tag, learned, strength, isAllowed) => {
  const progress = new EntityProgressManager(tag, learned, strength);
  expect([progress.getStatus(), progress.isProgressAllowed()]).toEqual([status, isAllowed]);
});
