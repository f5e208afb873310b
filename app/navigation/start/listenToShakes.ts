import { AlertStore } from "@/core/stores/AlertStore";
import { bugReporter } from "@/platform/bugReporter";
import { shakes } from "@/platform/shakes";
import { contactUs } from "@/scenes/shared/links/contactUs";

function answerShake(): void {
  const { alerts, closeFirst } = AlertStore.getState();
  const isQuestionOpen = alerts.some(({ buttons }) => buttons);
  if (isQuestionOpen) return;
  // It may be the one that asks for the shake.
  if (alerts.length > 0) closeFirst();
  contactUs();
}

/** Texts about failures ask for a shake: it does what "Contact Us" does. */
export const listenToShakes = () =>
  bugReporter.isListeningToGestures ? undefined : shakes.watch(answerShake);
