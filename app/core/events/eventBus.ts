/*
 * Passes events from `emit` to the listeners that `on` has stored under the same name. The types
 * derive the valid names from the table of events and tie each name to its arguments, so a wrong
 * call fails at compile time.
 */
import type { BROADCAST_EVENTS } from "./BROADCAST_EVENTS";

/** Arguments of the events that have any. */
interface EventArguments {
  [BROADCAST_EVENTS.CHANGE_LANGUAGE]: [languageCode: string];
  [BROADCAST_EVENTS.TOGGLE_FILTER_DISABLE]: [isDisabled?: boolean];
}

/**
 * Collects the texts at any depth of the table, so the one nested in `DEVTOOLS` counts as a name
 * too.
 */
type Names<Table> = Table extends string
  ? Table
  : { [Key in keyof Table]: Names<Table[Key]> }[keyof Table];
export type BroadcastEvent = Names<typeof BROADCAST_EVENTS>;
/**
 * Events that aren't listed in `EventArguments` take no arguments.
 */
type ArgumentsOf<Name> = Name extends keyof EventArguments ? EventArguments[Name] : [];
type Listener<Name> = (...values: ArgumentsOf<Name>) => void;

type AnyListener = (...values: unknown[]) => void;

const listeners = new Map<BroadcastEvent, Set<{ call: AnyListener }>>();

export const eventBus = {
  /** Returns a function that unsubscribes the listener. */
  on<Name extends BroadcastEvent>(name: Name, listener: Listener<Name>): () => void {
    const ofName = listeners.get(name) ?? new Set();
    listeners.set(name, ofName);
    // A new object for each subscription lets the same function subscribe twice, and each returned
    // function removes just its own entry.
    const entry = { call: listener as AnyListener };
    ofName.add(entry);
    return () => void ofName.delete(entry);
  },

  /** Calls all listeners synchronously, in order of subscription. */
  emit<Name extends BroadcastEvent>(name: Name, ...values: ArgumentsOf<Name>): void {
    // Goes through a copy, so a listener added during delivery waits for the next event, and one
    // removed during delivery is still called for this one.
    for (const { call } of [...(listeners.get(name) ?? [])]) call(...values);
  },
};
