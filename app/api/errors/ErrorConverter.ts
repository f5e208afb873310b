/*
 * Chooses between two converters with the same three methods and passes each call on to the chosen
 * one. Texts and empty errors go to the simple converter, everything else to `ApiErrorConverter`.
 */
import { ApiErrorConverter } from "./ApiErrorConverter";
import { withoutPage } from "./DefaultMessages";
import { isRecord } from "./isRecord";

class SimpleTextErrorConverter {
  constructor(private readonly text: string) {}

  isCanBeShownForUser(): boolean {
    return this.text.trim() !== "";
  }

  toString(): string {
    return this.text;
  }

  toUserMessageString(): string {
    return withoutPage(this.text);
  }
}

const isBlank = (value: unknown) => typeof value === "string" && !value.trim();

/**
 * An empty object isn't empty in this sense, since its missing message is undefined and not blank.
 * The number 0 isn't either.
 */
const isEmpty = (error: unknown) =>
  error === undefined ||
  error === null ||
  error === false ||
  isBlank(error) ||
  (isRecord(error) && isBlank(error.message) && isBlank(error.code));

function converterOf(error: unknown) {
  // The empty text makes `isCanBeShownForUser` false, so nothing is shown for such errors.
  if (isEmpty(error)) return new SimpleTextErrorConverter("");
  return typeof error === "string"
    ? new SimpleTextErrorConverter(error)
    : new ApiErrorConverter(error);
}

/** Turns whatever was thrown into a text for the log and one for the learner. */
export class ErrorConverter {
  private readonly converter: ApiErrorConverter | SimpleTextErrorConverter;

  constructor(error: unknown) {
    this.converter = converterOf(error);
  }

  isCanBeShownForUser(): boolean {
    return this.converter.isCanBeShownForUser();
  }

  toString(): string {
    return this.converter.toString();
  }

  toUserMessageString(): string {
    return this.converter.toUserMessageString();
  }
}
