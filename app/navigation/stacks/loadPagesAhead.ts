import { attempt } from "@/core/logging/attempt";
import { pageLoaders } from "./lazyPage";

/**
 * Loads the code, pictures and sounds of all pages, so that they also open if the browser goes
 * offline.
 */
export const loadPagesAhead = () =>
  attempt("Loading pages ahead", async () => {
    // Loading a page may add more pages to the end of the list.
    for (const load of pageLoaders) await load();
    await (await import("../lazyModules")).loadAssets();
  });
