import { AlertStore } from "@/core/stores/AlertStore";
import { bugReporter } from "@/platform/bugReporter";
import { shakes } from "@/platform/shakes";
import { contactUs } from "@/scenes/shared/links/contactUs";

function answerShake(): void {
  const { alerts, closeFirst } = AlertStore.getState();
  const isQuestionOpen = alerts.some(({ buttons }) => buttons);
  if (isQuestionOpen) return;
  // Close the alert, because it may be the one that asked the learner to shake the phone.
  if (alerts.length > 0) closeFirst();
  contactUs();
}

/**
 * Shaking the phone does the same as "Contact Us": some error messages ask the learner to shake it.
 */
export const listenToShakes = () =>
  bugReporter.isListeningToGestures ? undefined : shakes.watch(answerShake);
