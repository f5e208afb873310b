import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { timers } from "@/platform/timers";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";

type Fields = Readonly<Record<string, string>>;

/** The analytics service needs a moment until it knows the trait that an event counts for. */
const EVENT_DELAY = 1000;
const TAGS = [LogTag.AUTH];

/** Tells the analytics what the learner answered to a question of the sign-up. */
export function reportAnswer(trait: Fields, event?: [name: string, properties: Fields]): void {
  const collector = EventSenderFactory.getEventsCollector();
  inBackground(collector.addTraits(trait), TAGS);
  if (event) timers.after(EVENT_DELAY, () => inBackground(collector.sendEvent(...event), TAGS));
}
