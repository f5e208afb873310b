import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { isDiskFull } from "@/database/file/isDiskFull";
import { _ } from "@/i18n/_";
import { network } from "@/platform/network";

/** Returns the message for the learner if a language's database can't be downloaded or opened. */
export async function missingLessonsMessage(failure: unknown): Promise<string> {
  if (isDiskFull(failure))
    return _(
      "Your device doesn't have enough space for your lessons. Please free up some space and try again.",
    );
  return (await network.isConnected())
    ? _("Your lessons couldn't be downloaded. Please try again.")
    : DefaultMessages.checkInternetConnection();
}
