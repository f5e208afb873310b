import { ErrorManager } from "@/api/ErrorManager";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { loadCurrentUser } from "@/auth/user/loadCurrentUser";
import { DownloadedManager } from "@/content/downloads/DownloadedManager";
import { attempt } from "@/core/logging/attempt";
import { GUEST_ID, User } from "@/core/session/User";
import { StoreResetManager } from "@/core/stores/StoreResetManager";
import { ProgressManager } from "@/database/progress/ProgressManager";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";
import { afterFirstPage } from "./afterFirstPage";

async function loadLanguages(): Promise<void> {
  await afterFirstPage();
  const { LanguageManagerFactory } = await import("../later");
  await new LanguageManagerFactory().getManager().loadUserLanguages();
}

/** What pages show once it is there. */
const IN_BACKGROUND: Readonly<Record<string, () => Promise<unknown>>> = {
  "Loading the learner's languages": loadLanguages,
  "Counting the learner's words": () => new SystemFlashcardsRefresher().refresh(),
  "Loading the ratings": () => new ContentRatingManager().refreshRating(),
  "Loading the downloads": () => new DownloadedManager().refreshStore(),
  "Loading the progress": () => new ProgressManager().refreshStore(),
};

/** Loads the learner, and then what the signed-in application needs. */
export class Initializer {
  /** Ends when the first page may be shown. */
  async loadInitial(onAskedLogout?: () => void): Promise<void> {
    if (User.getCurrent().id === GUEST_ID) await attempt("Loading the learner", loadCurrentUser);
    if (User.getCurrent().id === GUEST_ID) {
      onAskedLogout?.();
      new ErrorManager("User has not found in Database. Log Out asked.").log();
      new StoreResetManager().clearOnLogout();
      return;
    }
    // The explore page orders its sections by the learner's genres: they come first.
    const genres = attempt("Loading the genres", () => GenresLoader.getInstance().init());
    for (const [name, load] of Object.entries(IN_BACKGROUND)) void attempt(name, load);
    await genres;
  }
}
