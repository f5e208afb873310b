import { ListQueueManager } from "./ListQueueManager";

const queue = ListQueueManager.getInstance();

test.each([
  ["video-2", "content-3"],
  ["audio-3", "content-1"],
  ["video-9", "content-1"],
  [undefined, "content-1"],
])("after the tag %s, the queue continues with %s", (tag, next) => {
  queue.setQueue(["content-1", "flashcard-7", "content-2", "content-3"]);
  expect(queue.getNextPlayableEntityTag(tag)).toBe(next);
});

test("setting an empty list keeps the queue, but setting a list without playable items clears it", () => {
  queue.setQueue(["video-5"]).setQueue([]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBe("video-5");
  queue.setQueue(["flashcard-4"]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBeUndefined();
});
