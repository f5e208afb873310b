import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { Standin } from "../../../standin/createStandin";
import { type App, startApp } from "./startApp";

/**
 * Starts a device whose learner is signed in and has the Spanish database, but hasn't synced yet.
 */
export async function signInBusyLearner(standin: Standin): Promise<App> {
  const app = await startApp(standin, { keys: new Map() });
  const { AuthFactory, DatabaseDownloader, LanguageFactory } = app;
  await AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  await DatabaseDownloader.getInstance().download("es-en");
  LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault());
  return app;
}
