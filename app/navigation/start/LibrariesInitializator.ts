import { InstabugManager } from "@/core/logging/InstabugManager";
import { attempt } from "./attempt";

/** Starts the services that watch the application. It runs without any of them, too. */
export class LibrariesInitializator {
  async initLibraries(): Promise<void> {
    await attempt("Starting the bug reporter", () => InstabugManager.init());
  }
}
