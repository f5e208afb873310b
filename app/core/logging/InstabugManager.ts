/*
 * Wraps the bug reporter in static methods, so callers need no instance. `init` starts the
 * reporter with the app's token, and the other methods hand it log lines and user data or open its
 * screens. The one thing remembered here is a stored flag for the welcome message.
 */
import { bugReporter } from "@/platform/bugReporter";
import { KeysStorage } from "../config/KeysStorage";
import { currentLanguageCode } from "../session/currentLanguageCode";
import type { User } from "../session/User";
import { STORAGE_KEYS } from "../storage/STORAGE_KEYS";
import { StorageFactory } from "../storage/StorageFactory";

interface ReportLine {
  title: string;
  value: string | number;
}

/** Collects bug reports and feedback from learners. */
export class InstabugManager {
  static init(): void {
    bugReporter.start({
      token: KeysStorage.getInstabugAppToken(),
      gestures: ["shake"],
      isWelcomeShownByItself: false,
      isFollowingSteps: false,
      locale: "en",
      isCapturingViews: false,
      reportTypes: ["bug"],
      shakeThresholds: { phone: 2.5, tablet: 0.9 },
      isReportingCrashes: false,
      isLoggingNetwork: false,
    });
  }

  /**
   * Doesn't use `this`, because `OuterLog` passes the method on as a plain function.
   */
  static log(text: string): void {
    bugReporter.log(text);
  }

  static logError(text: string): void {
    bugReporter.logError(text);
  }

  /**
   * Joins all entries into one text with a line for each, such as "UserId: 7". Extra lines come
   * last, in the given order.
   */
  static setBasicUserData(
    user: Pick<User, "id" | "name" | "email">,
    extraLines: readonly ReportLine[] = [],
  ): void {
    const lines = [
      { title: "Language", value: currentLanguageCode() },
      { title: "UserId", value: user.id },
      { title: "UserName", value: user.name },
      { title: "Email", value: user.email },
      ...extraLines,
    ];
    bugReporter.setUserData(
      `\n${lines.map(({ title, value }) => `${title}: ${value}`).join("\n")}`,
    );
  }

  static forgetUser(): void {
    bugReporter.setUserData("");
  }

  /** Shows the welcome message once for each user. */
  static showWelcome(userId: number): void {
    const key = STORAGE_KEYS.LIBRARIES.INSTABUG.WELCOME_SHOWN;
    // The flag belongs to the user, so a second learner on the same device still sees the message.
    const storage = StorageFactory.getDefault().setUserId(userId);
    if (storage.getBool(key)) return;
    bugReporter.showWelcome();
    // Stored after the call, so the message is tried again next time if showing it throws.
    storage.setBool(key, true);
  }

  /** Returns false if the device has no feedback form. */
  static showFeedback(): boolean {
    return bugReporter.showFeedbackForm({ isEmailOptional: true });
  }

  static suggestImprovement(): boolean {
    return InstabugManager.showFeedback();
  }
}
