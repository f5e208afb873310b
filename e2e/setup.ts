import { browserPath } from "../tools/browser";
import { prepareWebApp } from "../tools/prepareWebApp";

/** Runs once before the tests start in parallel: unpacks the browser and exports the app. */
export async function setup(): Promise<void> {
  await browserPath();
  await prepareWebApp();
}
