/*
 * Takes the learner through the reminder step in two stages: a promotion whose button asks for the
 * notification permission, then a page to pick the time. Without permission, the step ends after
 * the first stage and no reminder is stored. Otherwise the time is stored when the learner
 * continues from the second page.
 */
import { useState } from "react";
import { inBackground } from "@/api/inBackground";
import { AuthManager } from "@/auth/AuthManager";
import { DateManager } from "@/core/helpers/DateManager";
import { attempt } from "@/core/logging/attempt";
import { NotificationPermissionManager } from "@/core/notifications/NotificationPermissionManager";
import { LogTag } from "@/core/shared/LogTag";
import { TimeField } from "@/core/ui/fields/TimeField";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { SignupPageLayout } from "./SignupPageLayout";
import { SignupPromotion, SignupPromotionType } from "./SignupPromotion";

interface SignupReminderPageProps {
  onComplete: () => void;
}

/** Asks for permission to send reminders. If the learner agrees, also asks for the time. */
export const SignupReminderPage = ({ onComplete }: SignupReminderPageProps) => {
  const [isAllowed, setIsAllowed] = useState(false);
  const ask = async () => {
    const permissions = new NotificationPermissionManager();
    // Just one side calls `onComplete` here. After a consent, `SignupHabitPage` does so later,
    // which keeps the flow from moving on too early.
    if (await attempt("Asking for notifications", () => permissions.ask())) setIsAllowed(true);
    else onComplete();
  };

  return isAllowed ? (
    <SignupHabitPage onComplete={onComplete} />
  ) : (
    <SignupPromotion type={SignupPromotionType.REMINDER} onContinue={ask} />
  );
};

/**
 * Stores the same time twice: as a string in `AuthManager`, and as local hours and minutes in the
 * settings. Half past seven in the evening is set there as 19 and 30.
 */
function keepReminder(time: Date): void {
  AuthManager.getInstance().setDailyPracticeReminder(
    new DateManager().convertDateToReminderString(time),
  );
  SettingsFactory.reminderSettings()
    .setReminderTime(time.getHours(), time.getMinutes())
    .setIsEnabled(true);
}

const SignupHabitPage = ({ onComplete }: SignupReminderPageProps) => {
  // The initializer function runs only on the first render, so later renders keep the learner's
  // choice.
  const [time, setTime] = useState(() => new Date(new DateManager().getNow()));
  const proceed = () => {
    const collector = EventSenderFactory.getEventsCollector();
    const event = collector.sendEvent("Set Daily Practice Reminder", {
      has_seen_reminder_screen: "true",
    });
    // The event isn't awaited, so a slow request doesn't hold up the page. The reminder is stored
    // before `onComplete` hands control back to the flow.
    inBackground(event, [LogTag.AUTH]);
    keepReminder(time);
    onComplete();
  };

  return (
    <SignupPageLayout
      title={_("Want to build a habit?")}
      subtitle={_("Set up your daily practice reminder")}
      description={_("You can always change reminders at any time")}
      onContinueButtonPressed={proceed}
    >
      <TimeField value={time} onChange={setTime} label={_("Time of the reminder")} />
    </SignupPageLayout>
  );
};
