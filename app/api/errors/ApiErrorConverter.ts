import type { ApiErrorBodyConverter, ErrorCode } from "./ApiErrorBodyConverter";
import { ApiErrorConverterWithData } from "./ApiErrorConverterWithData";
import { ApiErrorConverterWithErrorsList } from "./ApiErrorConverterWithErrorsList";
import { ApiErrorConverterWithMessage } from "./ApiErrorConverterWithMessage";
import { ApiErrorConverterWithRef } from "./ApiErrorConverterWithRef";
import { DefaultMessages } from "./DefaultMessages";
import { NO_ANSWER, NO_NETWORK } from "./failures";
import { isRecord } from "./isRecord";

export enum ApiErrorConverterMessageTextPriority {
  /** The fixed message for the code wins. */
  CODE_PRIORITY = 0,
  /** The error's own text wins. */
  MESSAGE_PRIORITY = 1,
}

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

const holds = (value: unknown, ...names: string[]): value is Fields =>
  isRecord(value) && names.some((name) => value[name]);

function bodyConverterOf(error: unknown): ApiErrorBodyConverter | undefined {
  if (!isRecord(error)) return;
  const { data, errors } = error;
  if (holds(data, "error", "error_description"))
    return new ApiErrorConverterWithData().setError(data);
  if (!errors && holds(error, "error", "error_description"))
    return new ApiErrorConverterWithData().setError(error);
  if (holds(data, "ref", "code")) return new ApiErrorConverterWithRef().setError(data);
  if (Array.isArray(errors) && errors.length)
    return new ApiErrorConverterWithErrorsList().setError(error);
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

  isCanBeShownForUser(): boolean {
    return (
      !UNSHOWN_CODES.includes(this.getCode()) && this.toUserMessageString() !== UNSHOWN_MESSAGE
    );
  }

  toString(): string {
    if (!this.error) return DefaultMessages.unknownError();
    const isTextFirst = this.priority === ApiErrorConverterMessageTextPriority.MESSAGE_PRIORITY;
    return (isTextFirst && this.body?.getText()) || this.messageOfCode();
  }

  toUserMessageString(): string {
    const text = this.toString();
    return text === UNCLEAR_MESSAGE ? DefaultMessages.serverErrorMessage() : text;
  }

  private messageOfCode(): string {
    return (MESSAGES.get(this.getCode()) ?? DefaultMessages.serverErrorMessage)();
  }
}
