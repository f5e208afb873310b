import { ListQueueManager } from "./ListQueueManager";

const queue = ListQueueManager.getInstance();

test.each([
  ["the third video after the second", "video-2", "content-3"],
  ["the first video after the last one", "audio-3", "content-1"],
  ["the first video after a video that isn't in the queue", "video-9", "content-1"],
  ["the first video if nothing was played yet", undefined, "content-1"],
])("the queue continues with %s", (_what, tag, next) => {
  queue.setQueue(["content-1", "flashcard-7", "content-2", "content-3"]);
  expect(queue.getNextPlayableEntityTag(tag)).toBe(next);
});

test("an empty list doesn't replace the queue", () => {
  queue.setQueue(["video-5"]).setQueue([]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBe("video-5");
  queue.setQueue(["flashcard-4"]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBeUndefined();
});
