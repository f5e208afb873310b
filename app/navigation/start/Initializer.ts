import { ErrorManager } from "@/api/ErrorManager";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { loadCurrentUser } from "@/auth/user/loadCurrentUser";
import { DownloadedManager } from "@/content/downloads/DownloadedManager";
import { attempt } from "@/core/logging/attempt";
import { isSignInUnfinished } from "@/core/session/isSignInUnfinished";
import { GUEST_ID, User } from "@/core/session/User";
import { afterFirstPage } from "@/core/stores/afterFirstPage";
import { FirstPageStore } from "@/core/stores/FirstPageStore";
import { ProgressStore } from "@/core/stores/ProgressStore";
import { StoreResetManager } from "@/core/stores/StoreResetManager";
import { ProgressManager } from "@/database/progress/ProgressManager";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";

async function loadLanguages(): Promise<void> {
  const { LanguageManagerFactory } = await import("../later");
  await new LanguageManagerFactory().getManager().loadUserLanguages();
}

/** What a sign-in has just brought can be shown without reading it again. */
async function loadProgress(): Promise<void> {
  const { getInitialState, getState } = ProgressStore;
  if (getState().progress !== getInitialState().progress) await afterFirstPage();
  await new ProgressManager().refreshStore();
}

/** What later pages show: after years of learning it takes as long as the first page itself. */
const AFTER_FIRST_PAGE: Readonly<Record<string, () => Promise<unknown>>> = {
  "Loading the learner's languages": loadLanguages,
  "Counting the learner's words": () => new SystemFlashcardsRefresher().refresh(),
  "Loading the ratings": () => new ContentRatingManager().refreshRating(),
  "Loading the downloads": () => new DownloadedManager().refreshStore(),
};

async function loadTheRest(): Promise<void> {
  await afterFirstPage();
  for (const [name, load] of Object.entries(AFTER_FIRST_PAGE)) void attempt(name, load);
}

interface WaysOut {
  onAskedLogout: () => void;
  onSignInUnfinished: () => void;
}

/** Loads the learner, and then what the signed-in application needs. */
export class Initializer {
  /** Ends when the first page may be shown. */
  async loadInitial({ onAskedLogout, onSignInUnfinished }: WaysOut): Promise<void> {
    // Another one was, before the sign-in or the change of language.
    FirstPageStore.setState({ isDrawn: false });
    // The application ended in the middle of it.
    if (isSignInUnfinished()) return onSignInUnfinished();
    if (User.getCurrent().id === GUEST_ID) {
      const isRead = await attempt("Loading the learner", () => loadCurrentUser().then(() => true));
      // Private windows forget the database after a while, and a full phone has no room to open it: nobody
      // is signed out for that.
      if (!isRead) return onSignInUnfinished();
    }
    if (User.getCurrent().id === GUEST_ID) {
      onAskedLogout();
      new ErrorManager("User has not found in Database. Log Out asked.").log();
      new StoreResetManager().clearOnLogout();
      return;
    }
    // The explore page orders its sections by the learner's genres: they come first.
    const genres = attempt("Loading the genres", () => GenresLoader.getInstance().init());
    void attempt("Loading the progress", loadProgress);
    void loadTheRest();
    await genres;
  }
}
