import { DefaultMessages } from "./DefaultMessages";
import { NO_NETWORK, NO_RESPONSE } from "./failures";
import { isRecord } from "./isRecord";

type Fields = Record<string, unknown>;
type Words = { code?: unknown; text?: unknown };

const isFilled = (value: unknown): value is string => typeof value === "string" && !!value.trim();
const isBlank = (value: unknown) => typeof value === "string" && !value.trim();

const named = (body: unknown): Words | false =>
  isRecord(body) &&
  Boolean(body.error || body.error_description) && {
    code: body.error,
    text: isFilled(body.error_description) ? body.error_description : body.error,
  };

const referred = (body: unknown): Words | false =>
  isRecord(body) && Boolean(body.ref || body.code) && { code: body.code, text: body.message };

function listed({ error, errors }: Fields): Words | false {
  if (!Array.isArray(errors) || !errors.length) return false;
  const items = errors.filter(isRecord);
  const messages = items.map(({ message }) => message).filter(isFilled);
  return { code: items[0]?.id, text: isFilled(error) ? error : messages.join("\n") };
}

/** The formats in which servers and exceptions describe errors. The first match is used. */
const SHAPES: readonly ((failure: Fields) => Words | false)[] = [
  ({ data }) => named(data),
  (failure) => !failure.errors && named(failure),
  ({ data }) => referred(data),
  listed,
  (failure) => "message" in failure && { code: failure.code, text: failure.message },
];

/** Messages for errors that have a code but no text. */
const WORDLESS = new Map<unknown, () => string>([
  [NO_NETWORK, DefaultMessages.checkInternetConnection],
  [NO_RESPONSE, DefaultMessages.outdatedApp],
  ["invalid-revision", DefaultMessages.outdatedApp],
  ["outdated-app", DefaultMessages.outdatedApp],
]);

/** Error codes and texts of actions that the learner has canceled. They aren't shown. */
const CANCELLED: readonly unknown[] = ["E_USER_CANCELLED", "auth_by_apple", "Error apple auth"];

/** Whether learners can't understand the text, such as the HTML page of a broken server. */
const isUnclear = (text: string) =>
  text.includes("<html") || text === "some secure params are missing";

const isNothing = (failure: unknown) =>
  failure === undefined ||
  failure === null ||
  failure === false ||
  isBlank(failure) ||
  (isRecord(failure) && isBlank(failure.message) && isBlank(failure.code));

function wordsOf(failure: unknown): Words {
  if (typeof failure === "string") return { text: failure };
  if (!isRecord(failure)) return {};
  for (const read of SHAPES) {
    const words = read(failure);
    if (words) return words;
  }
  return {};
}

interface ReadFailure {
  /** The error code from the server or the exception, if there is one. */
  code: unknown;
  /** The text for the log. */
  text: string;
  /** The message for the learner. Undefined if nothing should be shown. */
  message?: string;
}

/** Extracts the code and the messages from anything that was thrown. */
export function readFailure(failure: unknown): ReadFailure {
  const { code, text: said } = wordsOf(failure);
  if (isNothing(failure)) return { code, text: "" };
  const text = isFilled(said) ? said : (WORDLESS.get(code) ?? DefaultMessages.serverErrorMessage)();
  if (CANCELLED.includes(code) || CANCELLED.includes(text)) return { code, text };
  return { code, text, message: isUnclear(text) ? DefaultMessages.serverErrorMessage() : text };
}
