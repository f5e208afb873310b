import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityProgressManager } from "./EntityProgressManager";

const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

test.each([
  ["content-1", 0, 0, LEARNING, true],
  ["content-1", 99.5, 100, LEARNING, true],
  ["content-1", 100, 99, NEED_REVIEW, true],
  ["flashcard-1", 100, 100, LEARNED, true],
  ["rfr-0", 0, 0, NEED_REVIEW, false],
  ["alreadyKnown-0", 0, 0, LEARNED, false],
  ["vocab-0", 0, 0, LEARNING, false],
  ["", 0, 0, LEARNING, false],
])(
  '"%s" with %d percent learned and a strength of %d percent has the status %s',
  (tag, learned, strength, status, isAllowed) => {
    const progress = new EntityProgressManager(tag, learned, strength);
    expect([progress.getStatus(), progress.isProgressAllowed()]).toEqual([status, isAllowed]);
  },
);
