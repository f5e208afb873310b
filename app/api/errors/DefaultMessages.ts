import { contacts } from "@/core/config/contacts";
import { _ } from "@/i18n/_";
import { shakes } from "@/platform/shakes";

export class DefaultMessages {
  static checkInternetConnection(): string {
    return _("Please check your Internet connection.");
  }

  /** Only in English, because an outdated app may lack the translation. */
  static outdatedApp(): string {
    return "You are using an outdated app version. Please update the app to the newest version.";
  }

  static serverErrorMessage(): string {
    return _("We are currently experiencing some server issues, please try again later.");
  }

  /** For errors without an explanation: tells learners how to get help. */
  static contactUs(): string {
    return shakes.areTold
      ? _("Please shake your device to contact us.")
      : _("Please contact us at {0}.", contacts.supportEmail());
  }

  static serverIssue(): string {
    return shakes.areTold
      ? _("Server issue. Please shake your device to contact us.")
      : _("Server issue. Please contact us at {0}.", contacts.supportEmail());
  }

  static unknownError(): string {
    return _("Unknown error");
  }
}
