import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { DefaultMessages } from "./errors/DefaultMessages";

/** Shows a dialog above all pages, for code without a UI. */
export class QVAlert {
  constructor(private readonly title = "Qolvera") {}

  /** Does nothing if `text` isn't a string. */
  show(text: unknown): void {
    if (typeof text === "string") AlertStore.getState().show({ title: this.title, text });
  }

  showWithButtons(text: string, buttons: readonly AlertButton[]): void {
    AlertStore.getState().show({ title: this.title, text, buttons });
  }

  static show(text: unknown, title?: string): void {
    new QVAlert(title).show(text);
  }

  static showServerError(): void {
    QVAlert.show(DefaultMessages.serverErrorMessage());
  }
}
