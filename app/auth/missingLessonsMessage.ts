import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { _ } from "@/i18n/_";
import { network } from "@/platform/network";

/** Matches the error messages of SQLite, phones and browsers for a full disk. */
const FULL_DISK = /disk is full|disk I\/O error|no space left|quota/i;

/** Returns the message for the learner if a language's database can't be downloaded or opened. */
export async function missingLessonsMessage(failure: unknown): Promise<string> {
  if (FULL_DISK.test(String(failure)))
    return _(
      "Your device doesn't have enough space for your lessons. Please free up some space and try again.",
    );
  return (await network.isConnected())
    ? _("Your lessons couldn't be downloaded. Please try again.")
    : DefaultMessages.checkInternetConnection();
}
