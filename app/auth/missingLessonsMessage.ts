import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { _ } from "@/i18n/_";
import { network } from "@/platform/network";

/** For a language whose database didn't come. */
export const missingLessonsMessage = async (): Promise<string> =>
  (await network.isConnected())
    ? _("Your lessons couldn't be downloaded. Please try again.")
    : DefaultMessages.checkInternetConnection();
