import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { QVAlert } from "@/api/QVAlert";
import { LogTag } from "@/core/shared/LogTag";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { TABLES } from "@/database/schema/TABLES";

/** A timestamp long ago, which makes words and sentences due immediately. */
const DUE_AT_ONCE = 1;

/** Makes everything that the learner has practiced due for review, on this device only. */
export async function makeAllDue(): Promise<void> {
  const updater = await DatabaseToolsFactory.getUpdater();
  await updater.updateTableWithFieldsData(TABLES.FLUENCY, ["due"], [DUE_AT_ONCE]);
  QVAlert.show("Due date has been reset.");
}

/** Prints the path only to the console, because log lines are also sent to the crash reporter. */
export async function showDatabasePath(): Promise<void> {
  console.log(await DatabaseFactory.getPathToCurrentDatabase());
}

const SHOWN_END = 4;

/**
 * Prints only the end of the token. This is enough to tell two tokens apart, but nobody can use it.
 */
export async function showToken(): Promise<void> {
  const token = await ApiTokenProvider.getInstance().getAccessToken();
  console.log(token ? `Access token: …${token.slice(-SHOWN_END)}` : "There is no access token.");
}

/** Shows errors of an action, because its caller doesn't wait for it. */
export const alertOnError = (action: () => Promise<void>) => () => {
  action().catch((error) => new ErrorManager(error).log([LogTag.APP]).showToUser());
};
