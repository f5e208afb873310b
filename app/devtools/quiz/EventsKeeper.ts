import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";

const KEY = "devtoolsCustomEventsListStorageKey";

type Events = readonly QuizEventType[];

/** Stores the quiz that a developer has put together: one list for each language pair. */
export class EventsKeeper {
  private readonly storage = StorageFactory.getDefault().setLanguageCode(
    LanguageFactory.getCurrent().code,
  );

  load(): Events {
    const stored = this.storage.getAny<unknown>(KEY);
    return Array.isArray(stored) ? stored : [];
  }

  update(events: Events): void {
    this.storage.setAny(KEY, events);
  }
}
