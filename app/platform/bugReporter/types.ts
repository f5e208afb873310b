export interface BugReporterSettings {
  token: string;
  /** What the learner does to report something. */
  gestures: "shake"[];
  isWelcomeShownByItself: boolean;
  isFollowingSteps: boolean;
  locale: string;
  isCapturingViews: boolean;
  reportTypes: ("bug" | "feedback")[];
  /** Of devices that tell how hard they are shaken. */
  shakeThresholds: { phone: number; tablet: number };
  isReportingCrashes: boolean;
  isLoggingNetwork: boolean;
}

/** Lets the learner report a bug or send feedback, with what was logged before. */
export interface BugReporter {
  /** It comes up by itself at the gestures that it was started with. */
  isListeningToGestures: boolean;
  start(settings: BugReporterSettings): void;
  log(line: string): void;
  logError(line: string): void;
  /** Replaces the text set before. */
  setUserData(text: string): void;
  showWelcome(): void;
  /** False where there is no form. */
  showFeedbackForm(options: { isEmailOptional: boolean }): boolean;
}
