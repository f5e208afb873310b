import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { timers } from "@/platform/timers";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";

type Fields = Readonly<Record<string, string>>;

/** In milliseconds. The analytics service must have stored the trait before it gets the event. */
const EVENT_DELAY = 1000;
const TAGS = [LogTag.AUTH];

/** Reports the learner's answer to a sign-up question to the analytics service. */
export function reportAnswer(trait: Fields, event?: [name: string, properties: Fields]): void {
  const collector = EventSenderFactory.getEventsCollector();
  inBackground(collector.addTraits(trait), TAGS);
  if (event) timers.after(EVENT_DELAY, () => inBackground(collector.sendEvent(...event), TAGS));
}
