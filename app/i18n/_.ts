import { Translation } from "./Translation";

/**
 * Translates an English text into the learner's language, and inserts the values for {0}, {1} and
 * so on.
 */
export const _ = (text: string, ...values: unknown[]): string =>
  Translation.getCurrent().translateFormat(text, ...values);
