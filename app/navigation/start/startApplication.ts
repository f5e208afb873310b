import { attempt } from "@/core/logging/attempt";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { OnesignalManager } from "@/core/push/OnesignalManager";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { RudderstackHelper } from "@/sync/events/RudderstackHelper";
import type { RootNavigationManager } from "./RootNavigationManager";
import { SSLPinningManager } from "./SSLPinningManager";

/** Prepares the app while the splash screen is shown. */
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

/** Loads the code for links only when a notification is opened, so that the app starts faster. */
async function followLink(link: string): Promise<void> {
  const { DeepLinkingManager } = await import("../lazyModules");
  await DeepLinkingManager.getInstance().proceedPushNotificationLink(link);
}

/**
 * Starts the bug reporter, push notifications and analytics. The app also works if one of them
 * fails.
 */
export class LibrariesInitializator {
  async initLibraries(): Promise<void> {
    await attempt("Starting the bug reporter", () => InstabugManager.init());
    await attempt("Starting the push messages", () =>
      OnesignalManager.getInstance().init(
        (link) => void attempt("Following a notification", () => followLink(link)),
      ),
    );
    await attempt("Starting the analytics", () => RudderstackHelper.getInstance().init());
  }
}
