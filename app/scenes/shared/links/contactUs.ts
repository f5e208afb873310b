/*
 * Shows the feedback form, or offers an email if it can't.
 */
import { InstabugManager } from "@/core/logging/InstabugManager";
import { offerEmail } from "./offerEmail";

export function contactUs(): void {
  if (!InstabugManager.showFeedback()) offerEmail();
}
