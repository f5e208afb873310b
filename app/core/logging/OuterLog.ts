/*
 * Builds a line from a message and its tags, and sends it to destinations that depend on the
 * level. The public methods differ only in the destinations they give to `add`, which calls them
 * in order and then `onAdded`. Bug reports receive lines from `log` alone.
 */
import type { LogTag } from "../shared/LogTag";
import { FirebaseManager } from "./FirebaseManager";
import { InstabugManager } from "./InstabugManager";

type Destination = (line: string) => void;

/**
 * The arrow functions look up the console method at each call, so a spy installed later still
 * receives the lines.
 */
const toConsole: Record<"plain" | "warning" | "error", Destination> = {
  plain: (line) => console.log(line),
  warning: (line) => console.warn(line),
  error: (line) => console.error(line),
};
const toCrashReporter: Destination = (line) => FirebaseManager.getInstance().log(line);

/**
 * The tags DATABASE and LANGUAGE give "[DATABASE][LANGUAGE] message". Without tags, or with an
 * empty list, the message stays as it is.
 */
const lineOf = (message: string, tags?: readonly LogTag[]) =>
  tags?.length ? `[${tags.join("][")}] ${message}` : message;

/** Sends each log line to the console, the crash reporter and `onAdded`. */
export class OuterLog {
  constructor(private readonly onAdded?: (line: string) => void) {}

  warning(message: string, tags?: readonly LogTag[]): this {
    return this.add(lineOf(message, tags), toConsole.warning, toCrashReporter);
  }

  success(message: string, tags?: readonly LogTag[]): this {
    return this.add(lineOf(message, tags), toConsole.plain, toCrashReporter);
  }

  error(message: string, tags?: readonly LogTag[]): this {
    return this.add(lineOf(message, tags), toConsole.error, toCrashReporter);
  }

  special(message: string, tags?: readonly LogTag[]): this {
    return this.add(lineOf(message, tags), toConsole.plain, toCrashReporter);
  }

  log(message: string, tags?: readonly LogTag[]): this {
    return this.add(lineOf(message, tags), toConsole.plain, toCrashReporter, InstabugManager.log);
  }

  /**
   * Runs synchronously, so a destination that throws keeps the line from the later ones and from
   * `onAdded`.
   */
  private add(line: string, ...destinations: Destination[]): this {
    for (const send of destinations) send(line);
    this.onAdded?.(line);
    return this;
  }
}
