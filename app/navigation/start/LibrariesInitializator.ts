import { InstabugManager } from "@/core/logging/InstabugManager";
import { RudderstackHelper } from "@/sync/events/RudderstackHelper";
import { attempt } from "./attempt";

/** Starts the services that watch the application. It runs without any of them, too. */
export class LibrariesInitializator {
  async initLibraries(): Promise<void> {
    await attempt("Starting the bug reporter", () => InstabugManager.init());
    await attempt("Starting the analytics", () => RudderstackHelper.getInstance().init());
  }
}
