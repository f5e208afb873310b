/*
 * Checks the order in which the event bus calls its listeners, and that they can leave at any
 * time.
 */
import { BROADCAST_EVENTS } from "./BROADCAST_EVENTS";
import { eventBus } from "./eventBus";

test("listeners run synchronously, in order of subscription, until they unsubscribe", () => {
  const heard: string[] = [];
  // Leaves while the event is being delivered. The second listener must still hear "es-en", and
  // only "ja-en" is missed here.
  const leave = eventBus.on(BROADCAST_EVENTS.CHANGE_LANGUAGE, (code) => {
    heard.push(`first ${code}`);
    leave();
  });
  const leaveToo = eventBus.on(BROADCAST_EVENTS.CHANGE_LANGUAGE, (code) => {
    heard.push(`second ${code}`);
  });
  eventBus.emit(BROADCAST_EVENTS.CHANGE_LANGUAGE, "es-en");
  eventBus.emit(BROADCAST_EVENTS.CHANGE_LANGUAGE, "ja-en");
  leaveToo();
  eventBus.emit(BROADCAST_EVENTS.CHANGE_LANGUAGE, "fr-en");
  expect(heard).toEqual(["first es-en", "second es-en", "second ja-en"]);
});
