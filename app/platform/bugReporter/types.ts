export interface BugReporterSettings {
  token: string;
  /** The gestures that open the report form. */
  gestures: "shake"[];
  isWelcomeShownByItself: boolean;
  isFollowingSteps: boolean;
  locale: string;
  isCapturingViews: boolean;
  reportTypes: ("bug" | "feedback")[];
  /** How hard the learner has to shake a device, if the device can measure it. */
  shakeThresholds: { phone: number; tablet: number };
  isReportingCrashes: boolean;
  isLoggingNetwork: boolean;
}

/** Lets the learner report a bug or send feedback. Reports contain the latest log lines. */
export interface BugReporter {
  /**
   * Whether the service itself reacts to the gestures in its settings. If not, the app has to
   * detect them.
   */
  isListeningToGestures: boolean;
  start(settings: BugReporterSettings): void;
  log(line: string): void;
  logError(line: string): void;
  /** Sets the text about the learner that later reports contain. It replaces the previous text. */
  setUserData(text: string): void;
  showWelcome(): void;
  /** Returns false if there is no form to show. */
  showFeedbackForm(options: { isEmailOptional: boolean }): boolean;
}
