import { Translation } from "./Translation";

/** The text in the learner's language, with the values in place of {0}, {1} and so on. */
export const _ = (text: string, ...values: unknown[]): string =>
  Translation.getCurrent().translateFormat(text, ...values);
