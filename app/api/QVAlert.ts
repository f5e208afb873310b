import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { DefaultMessages } from "./errors/DefaultMessages";

/** A dialog above all screens, for logic that has none. */
export class QVAlert {
  constructor(private readonly title = "Qolvera") {}

  /** Shows nothing unless it is given a text. */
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
