import { ErrorManager } from "@/api/ErrorManager";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { withLoader } from "@/core/navigator/withLoader";
import { LogTag } from "@/core/shared/LogTag";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { clock } from "@/platform/clock";
import { timers } from "@/platform/timers";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { languagePartOf, linkForLog } from "./webLink";

const LONGEST_WAIT = 10_000;
const PAUSE = 100;

const isCurrent = (code: string) => LanguageFactory.getCurrent().code === code;

/**
 * Waits until no sync is running, because the language can't be changed during a sync. If the sync
 * takes too long, `changeLanguage` aborts it.
 */
async function exchangeEnded(): Promise<void> {
  const end = clock.now() + LONGEST_WAIT;
  while (SynchronizeManager.getInstance().isSyncing() && clock.now() < end) {
    await timers.wait(PAUSE);
  }
}

/**
 * Changes to the language pair of a link. Also returns "kept" if the link has no language or the
 * change is refused: then the link is opened in the current pair.
 */
export async function changeToLinkLanguage(
  link: string,
  navigator: AppNavigator,
): Promise<"kept" | "changed" | "failed"> {
  const code = LanguageFactory.createWithLinkPart(languagePartOf(link) ?? "")?.code;
  if (!code) {
    const message = `Can't recognize language for link: ${linkForLog(link)}`;
    new ErrorManager(message).log([LogTag.DEEP_LINKING, LogTag.LANGUAGE]);
    return "kept";
  }
  if (isCurrent(code)) return "kept";
  try {
    await withLoader(navigator, async () => {
      await exchangeEnded();
      await new LanguageManagerFactory().getManager().changeLanguage(code);
    });
  } catch {
    return "failed"; // `changeLanguage` has logged and shown the error.
  }
  return isCurrent(code) ? "changed" : "kept";
}
