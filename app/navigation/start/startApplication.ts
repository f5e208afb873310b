import { attempt } from "@/core/logging/attempt";
import type { LibrariesInitializator } from "./LibrariesInitializator";
import type { RootNavigationManager } from "./RootNavigationManager";
import { SSLPinningManager } from "./SSLPinningManager";

/** Runs once, while the splash screen is shown. */
export async function startApplication(
  libraries: LibrariesInitializator,
  rootNavigation: RootNavigationManager,
): Promise<void> {
  await attempt("Pinning certificates", () => SSLPinningManager.getInstance().init());
  await libraries.initLibraries();
  await rootNavigation.prepareRootScreen();
}
