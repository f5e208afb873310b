import { PlayNextStore } from "@/core/stores/PlayNextStore";

const PLAYABLE = /audio|video|content/;

/**
 * Determines what plays after a video or audio item: the next one in the list from which the
 * learner opened it. Tags such as "video-12" and "content-12" mean the same item.
 */
export class ListQueueManager {
  static getInstance(): ListQueueManager {
    return instance;
  }

  /** An empty list doesn't change the queue. */
  setQueue(tags: readonly string[]): this {
    if (tags.length > 0) {
      PlayNextStore.getState().setTags(tags.filter((tag) => PLAYABLE.test(tag)));
    }
    return this;
  }

  /** Returns the tag after `tag`, or the first tag if `tag` is the last one or unknown. */
  getNextPlayableEntityTag(tag = ""): string | undefined {
    const { tags } = PlayNextStore.getState();
    const asContent = tag.replace(/^[^-]*/, "content");
    const position = tags.includes(tag) ? tags.indexOf(tag) : tags.indexOf(asContent);
    return tags[(position + 1) % tags.length];
  }
}

const instance = new ListQueueManager();
