import { ListQueueManager } from "./ListQueueManager";

const queue = ListQueueManager.getInstance();

test.each([
  ["after an item, the queue continues with the next one", "video-2", "content-3"],
  ["after its last item, the queue starts again", "audio-3", "content-1"],
  ["after an item from elsewhere, the queue starts with its first item", "video-9", "content-1"],
  ["if nothing was played yet, the queue starts with its first item", undefined, "content-1"],
])("%s", (_what, tag, next) => {
  queue.setQueue(["content-1", "flashcard-7", "content-2", "content-3"]);
  expect(queue.getNextPlayableEntityTag(tag)).toBe(next);
});

test("an empty list doesn't replace the queue, but a list without playable items clears it", () => {
  queue.setQueue(["video-5"]).setQueue([]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBe("video-5");
  queue.setQueue(["flashcard-4"]);
  expect(queue.getNextPlayableEntityTag("video-5")).toBeUndefined();
});
