/*
 * Keeps a plain text unchanged for `toString` and passes it through `withoutPage` for the learner.
 */
import { withoutPage } from "./withoutPage";

export class SimpleTextErrorConverter {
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
