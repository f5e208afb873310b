/*
 * Gathers the spoken items of an entity or of quiz events and hands their recording IDs to
 * `SpeechDownloader` as one list, so one archive is enough.
 */
import { User } from "@/core/session/User";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { MOST_RECORDINGS, SpeechDownloader } from "./SpeechDownloader";

type Spoken = { audioId: number | null };

/** Downloads the recordings of a page in advance, so that they play without delay. */
export class SpeechPreloader {
  async preloadEntity(entity?: Entity): Promise<void> {
    if (!entity) return;
    const fetcher = new EntityDataFetcher(User.getCurrent().id, entity);
    const captions = await fetcher.getCaptions();
    const words = await fetcher.getFeaturedDefinitions(MOST_RECORDINGS);
    // The order matters, because the downloader cuts the list after `MOST_RECORDINGS`: with 20
    // captions and 700 words, the last 20 words are dropped.
    await this.preloadList([...captions, ...words]);
  }

  async preloadQuiz(events: readonly QuizEventType[]): Promise<void> {
    // A definition takes precedence over the caption, which only counts if it has a recording.
    await this.preloadList(
      events.flatMap(({ definition, caption, sentences }) => [
        ...(definition ? [definition] : caption?.audioId ? [caption] : []),
        ...(sentences ?? []),
      ]),
    );
  }

  async preloadList(items: readonly Spoken[]): Promise<void> {
    await new SpeechDownloader().downloadAudioList(items.map(({ audioId }) => Number(audioId)));
  }
}
