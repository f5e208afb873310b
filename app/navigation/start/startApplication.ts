import { attempt } from "@/core/logging/attempt";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import type { LibrariesInitializator } from "./LibrariesInitializator";
import type { RootNavigationManager } from "./RootNavigationManager";
import { SSLPinningManager } from "./SSLPinningManager";

/** Runs once, while the splash screen is shown. */
export async function startApplication(
  libraries: LibrariesInitializator,
  rootNavigation: RootNavigationManager,
): Promise<void> {
  const texts = attempt("Loading the texts", () => showTextsIn(LanguageFactory.getCurrent()));
  await attempt("Pinning certificates", () => SSLPinningManager.getInstance().init());
  await libraries.initLibraries();
  await texts;
  await rootNavigation.prepareRootScreen();
}
