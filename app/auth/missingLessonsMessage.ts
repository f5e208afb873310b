import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { _ } from "@/i18n/_";
import { network } from "@/platform/network";

/** As the database's engine, phones and browsers put it. */
const FULL_DISK = /disk is full|disk I\/O error|no space left|quota/i;

/** For a language whose database didn't come, or can't be opened. */
export async function missingLessonsMessage(failure: unknown): Promise<string> {
  if (FULL_DISK.test(String(failure)))
    return _(
      "Your device doesn't have enough space for your lessons. Please free up some space and try again.",
    );
  return (await network.isConnected())
    ? _("Your lessons couldn't be downloaded. Please try again.")
    : DefaultMessages.checkInternetConnection();
}
