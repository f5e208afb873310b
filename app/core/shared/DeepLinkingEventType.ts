/** What a web link opens. */
export enum DeepLinkingEventType {
  COURSES = "DeepLinkingEventType.courses",
  DETAILS = "DeepLinkingEventType.details",
  PLAY = "DeepLinkingEventType.play",
  RESET_PASSWORD = "DeepLinkingEventType.resetPassword",
  /**
   * The value is shortened to "undef", so it can't be derived from the member's name.
   */
  UNDEFINED = "DeepLinkingEventType.undef",
}
