import { DefaultMessages } from "./DefaultMessages";

/** A broken server answers with a whole web page: nothing to show to a learner. */
export const withoutPage = (text: string): string =>
  text.includes("<html") ? DefaultMessages.serverErrorMessage() : text;
