import { attempt } from "@/core/logging/attempt";
import { pageLoaders } from "./lazyPage";

/** A browser that loses its network later can still open every page, with its pictures and sounds. */
export const loadPagesAhead = () =>
  attempt("Loading pages ahead", async () => {
    // A page that is loaded may bring others, which then stand at the end of the list.
    for (const load of pageLoaders) await load();
    await (await import("../later")).loadAssets();
  });
