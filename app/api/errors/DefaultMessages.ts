import { _ } from "@/i18n/_";

export class DefaultMessages {
  static checkInternetConnection(): string {
    return _("Please check your Internet connection.");
  }

  /** English only: an outdated application may lack the translation. */
  static outdatedApp(): string {
    return "You are using an outdated app version. Please update the app to the newest version.";
  }

  static serverErrorMessage(): string {
    return _("We are currently experiencing some server issues, please try again later.");
  }

  static unknownError(): string {
    return _("Unknown error");
  }
}
