/*
 * Hands out the event senders. Three getters return a shared instance, so that a screen or a batch
 * set through one call is still there at the next. The sender for opened tabs keeps no such state
 * and is built for each call.
 */
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { RecombeeEventSender } from "./RecombeeEventSender";
import { RudderstackHelper } from "./RudderstackHelper";
import { ScreenViewingEventSender } from "./ScreenViewingEventSender";
import { ThumbnailEventSender } from "./ThumbnailEventSender";

export class EventSenderFactory {
  static getRecombee(): RecombeeEventSender {
    return RecombeeEventSender.getInstance();
  }

  static getScreenViewing(): ScreenViewingEventSender {
    return new ScreenViewingEventSender(new CoursesFetcher([]));
  }

  static getEventsCollector(): RudderstackHelper {
    return RudderstackHelper.getInstance();
  }

  static getThumbnail(): ThumbnailEventSender {
    return ThumbnailEventSender.getInstance();
  }
}
