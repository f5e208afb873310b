import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { FirebaseManager } from "@/core/logging/FirebaseManager";
import { failureJson } from "@/core/logging/failureJson";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { LogFactory } from "@/core/logging/LogFactory";
import type { LogTag } from "@/core/shared/LogTag";
import { INVALID_ACCESS, type NamedError } from "./errors/failures";
import { readFailure } from "./errors/readFailure";
import { QVAlert } from "./QVAlert";

/** Logs an error and shows it to the learner. Pass every error you catch to it. */
export class ErrorManager {
  private readonly failure: ReturnType<typeof readFailure>;

  constructor(private readonly error: unknown) {
    this.failure = readFailure(error);
  }

  /** Also requests a sign-out if the server has rejected the learner's credentials. */
  log(tags?: readonly LogTag[]): this {
    const message = this.getMessage();
    console.error(message);
    InstabugManager.logError(message);
    FirebaseManager.getInstance().log(message);
    const json = failureJson(this.error);
    LogFactory.getOuter().log(`🔴 - ${json}`, tags);
    if (json.includes(INVALID_ACCESS)) eventBus.emit(BROADCAST_EVENTS.LOGOUT_NEEDED);
    return this;
  }

  /** Some failures, such as a sign-in that the learner canceled, are never shown. */
  showToUser(text = this.getMessage(true), title?: string): void {
    if (this.failure.message !== undefined) QVAlert.show(text, title);
  }

  showServerErrorMessage(): void {
    QVAlert.showServerError();
  }

  getMessage(isForUser = false): string {
    const { text, message = text } = this.failure;
    return isForUser ? message : text;
  }

  /**
   * Creates an error that the app itself throws. With a code, the error has the server's format.
   * Without one, it is just the text.
   */
  static createError(description: string): string;
  static createError(description: string, code: string): NamedError;
  static createError(description: string, code?: string): NamedError | string {
    return code ? { data: { error: code, error_description: description } } : description;
  }
}
