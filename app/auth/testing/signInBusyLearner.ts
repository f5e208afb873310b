import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { Standin } from "../../../standin/createStandin";
import { type Device, startDevice } from "./startDevice";

/**
 * Starts a device whose learner is signed in and has the Spanish database, but hasn't synced yet.
 */
export async function signInBusyLearner(standin: Standin): Promise<Device> {
  const device = await startDevice(standin, { keys: new Map() });
  const { AuthFactory, DatabaseDownloader, LanguageFactory } = device;
  await AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  await DatabaseDownloader.getInstance().download("es-en");
  LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault());
  return device;
}
