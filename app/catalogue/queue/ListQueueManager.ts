import { PlayNextStore } from "@/core/stores/PlayNextStore";

const PLAYABLE = /audio|video|content/;

/**
 * What comes after a video or an audio: the next one of the list that the learner opened it from.
 * Tags may name videos and audios as such ("video-12") or as contents ("content-12").
 */
export class ListQueueManager {
  static getInstance(): ListQueueManager {
    return instance;
  }

  /** A list without items leaves the queue of the list before. */
  setQueue(tags: readonly string[]): this {
    if (tags.length > 0) {
      PlayNextStore.getState().setTags(tags.filter((tag) => PLAYABLE.test(tag)));
    }
    return this;
  }

  /** The first one follows the last, and whatever isn't in the list. */
  getNextPlayableEntityTag(tag = ""): string | undefined {
    const { tags } = PlayNextStore.getState();
    const asContent = tag.replace(/^[^-]*/, "content");
    const position = tags.includes(tag) ? tags.indexOf(tag) : tags.indexOf(asContent);
    return tags[(position + 1) % tags.length];
  }
}

const instance = new ListQueueManager();
