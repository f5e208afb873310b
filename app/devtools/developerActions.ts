import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { QVAlert } from "@/api/QVAlert";
import { LogTag } from "@/core/shared/LogTag";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { TABLES } from "@/database/schema/TABLES";

/** The rest of the application takes it for a time long ago. */
const DUE_AT_ONCE = 1;

/** All that the learner has ever been asked is ready for review. Only this device knows of it. */
export async function makeAllDue(): Promise<void> {
  const updater = await DatabaseToolsFactory.getUpdater();
  await updater.updateTableWithFieldsData(TABLES.FLUENCY, ["due"], [DUE_AT_ONCE]);
  QVAlert.show("Due date has been reset.");
}

/** The console alone: the log also goes to others. */
export async function showDatabasePath(): Promise<void> {
  console.log(await DatabaseFactory.getPathToCurrentDatabase());
}

const SHOWN_END = 4;

/** Enough to tell two tokens apart; no console may hold a whole one. */
export async function showToken(): Promise<void> {
  const token = await ApiTokenProvider.getInstance().getAccessToken();
  console.log(token ? `Access token: …${token.slice(-SHOWN_END)}` : "There is no access token.");
}

/** Nobody waits for an action of a window, so that a failure has to show itself. */
export const orShowFailure = (action: () => Promise<void>) => () => {
  action().catch((error) => new ErrorManager(error).log([LogTag.APP]).showToUser());
};
