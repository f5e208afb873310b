/*
 * Finds out which known shape an error has and reads a code and a text from it. The constructor
 * picks one body converter through `bodyConverterOf`, and the other methods ask that converter. If
 * it has no text, a fixed message for the code is used, so `toString` has something to say even
 * about an unknown shape. The text for the learner is derived from `toString` and differs only for
 * a message that learners can't understand.
 */
import { DefaultMessages, withoutPage } from "./DefaultMessages";
import { NO_ANSWER, NO_NETWORK } from "./failures";
import { isRecord } from "./isRecord";

type ErrorCode = string | number;

/** Reads one of the shapes in which errors arrive. */
abstract class ApiErrorBodyConverter {
  protected body: Record<string, unknown> = {};

  setError(body: Record<string, unknown>): this {
    this.body = body;
    return this;
  }

  abstract getCode(): ErrorCode | undefined;
  abstract getText(): string | undefined;
}

/** The text, unless it is blank or no text at all. */
const filled = (value: unknown): string | undefined =>
  typeof value === "string" && value.trim() ? value : undefined;

const codeOf = (value: unknown): ErrorCode | undefined =>
  typeof value === "string" || typeof value === "number" ? value : undefined;

/** {error, error_description} */
class ApiErrorConverterWithData extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.error);
  }

  getText() {
    // An error without a description falls back to its code: "used" with a blank description gives
    // the text "used".
    return filled(this.body.error_description) ?? filled(this.body.error);
  }
}

/** {ref, code, message} */
class ApiErrorConverterWithRef extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.code);
  }

  getText() {
    return filled(this.body.message);
  }
}

/** {error, errors: [{id, message}]} */
class ApiErrorConverterWithErrorsList extends ApiErrorBodyConverter {
  getCode() {
    // The first record stands for the whole list. Entries that aren't records are skipped before.
    return codeOf(this.items()[0]?.id);
  }

  getText() {
    // Returning an empty array drops the entry, so blank messages leave no empty lines: "One", a
    // blank and "Two" become "One\nTwo".
    const messages = this.items().flatMap(({ message }) => filled(message) ?? []);
    // The outer `error` wins over the list. Without any message, the joined text is empty and
    // `filled` turns it into undefined.
    return filled(this.body.error) ?? filled(messages.join("\n"));
  }

  private items() {
    const { errors } = this.body;
    return Array.isArray(errors) ? errors.filter(isRecord) : [];
  }
}

/** {code, message}: a failed call, or an exception. */
class ApiErrorConverterWithMessage extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.code);
  }

  getText() {
    const text = filled(this.body.message);
    return text && withoutPage(text);
  }
}

export enum ApiErrorConverterMessageTextPriority {
  /** The fixed message for the code wins. */
  CODE_PRIORITY = 0,
  /** The error's own text wins. */
  MESSAGE_PRIORITY = 1,
}

/**
 * The functions are called only when a message is needed, so that it is in the language of that
 * moment. They are stored without their class and so must not use `this`. The lookup is strict:
 * the text "-1" doesn't match the number -1.
 */
const MESSAGES = new Map<unknown, () => string>([
  [NO_NETWORK, DefaultMessages.checkInternetConnection],
  [NO_ANSWER, DefaultMessages.outdatedApp],
  ["invalid-revision", DefaultMessages.outdatedApp],
  ["outdated-app", DefaultMessages.outdatedApp],
]);
/** The learner cancelled, and knows it. */
const UNSHOWN_CODES: readonly unknown[] = ["E_USER_CANCELLED", "auth_by_apple"];
const UNSHOWN_MESSAGE = "Error apple auth";
const UNCLEAR_MESSAGE = "some secure params are missing";

type Fields = Record<string, unknown>;

/**
 * One truthy field is enough. A code of 0 or an empty text doesn't count as present.
 */
const holds = (value: unknown, ...names: string[]): value is Fields =>
  isRecord(value) && names.some((name) => value[name]);

/**
 * The order decides, because an error can match several shapes. A failed request with the message
 * "Bad" whose `data` has an `error` is read from `data`, as the server's answer says more than the
 * request's own message.
 */
function bodyConverterOf(error: unknown): ApiErrorBodyConverter | undefined {
  if (!isRecord(error)) return;
  const { data, errors } = error;
  if (holds(data, "error", "error_description"))
    return new ApiErrorConverterWithData().setError(data);
  // With `errors` present, the outer `error` is left to the list converter, which also reads the
  // ids.
  if (!errors && holds(error, "error", "error_description"))
    return new ApiErrorConverterWithData().setError(error);
  if (holds(data, "ref", "code")) return new ApiErrorConverterWithRef().setError(data);
  if (Array.isArray(errors) && errors.length)
    return new ApiErrorConverterWithErrorsList().setError(error);
  // `in` accepts an empty message too, so the code is still read and can select a fixed message.
  if ("message" in error) return new ApiErrorConverterWithMessage().setError(error);
}

/** Reads code and text out of any record that was thrown. */
export class ApiErrorConverter {
  private readonly body: ApiErrorBodyConverter | undefined;

  constructor(
    private readonly error: unknown,
    private readonly priority = ApiErrorConverterMessageTextPriority.MESSAGE_PRIORITY,
  ) {
    this.body = bodyConverterOf(error);
  }

  getCode(): ErrorCode | undefined {
    return this.body?.getCode();
  }

  /**
   * Checks the code and the text, since a cancellation can be recognizable by just one of them.
   */
  isCanBeShownForUser(): boolean {
    return (
      !UNSHOWN_CODES.includes(this.getCode()) && this.toUserMessageString() !== UNSHOWN_MESSAGE
    );
  }

  toString(): string {
    if (!this.error) return DefaultMessages.unknownError();
    const isTextFirst = this.priority === ApiErrorConverterMessageTextPriority.MESSAGE_PRIORITY;
    // With `CODE_PRIORITY`, the error's own text is skipped. Otherwise a missing text leads to the
    // code: -1 with an empty message gives the request to check the connection.
    return (isTextFirst && this.body?.getText()) || this.messageOfCode();
  }

  toUserMessageString(): string {
    const text = this.toString();
    return text === UNCLEAR_MESSAGE ? DefaultMessages.serverErrorMessage() : text;
  }

  private messageOfCode(): string {
    // Codes without an entry, and errors without a code, get the general server message.
    return (MESSAGES.get(this.getCode()) ?? DefaultMessages.serverErrorMessage)();
  }
}
