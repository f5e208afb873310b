import { browserPath } from "../tools/browser";
import { prepareWebApp } from "../tools/prepareWebApp";

/** Once, before the roads run side by side: the packaged browser unpacks itself when first asked for. */
export async function setup(): Promise<void> {
  await browserPath();
  await prepareWebApp();
}
