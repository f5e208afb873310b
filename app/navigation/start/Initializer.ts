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
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { ProgressManager } from "@/database/progress/ProgressManager";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { OLD_LEARNER_TABLES } from "@/database/schema/TABLES";
import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";

async function loadLanguages(): Promise<void> {
  const { LanguageManagerFactory } = await import("../lazyModules");
  await new LanguageManagerFactory().getManager().loadUserLanguages();
}

/**
 * Reads the learner's progress into the store. Right after a sign-in, the store is already filled,
 * so this waits until the first page is shown.
 */
async function loadProgress(): Promise<void> {
  const { getInitialState, getState } = ProgressStore;
  if (getState().progress !== getInitialState().progress) await afterFirstPage();
  await new ProgressManager().refreshStore();
}

/**
 * Loads the data that only later pages need. After years of learning, this takes as long as loading
 * the first page.
 */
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

/**
 * Loads the learner from the database. Resolves to false if their row hasn't been migrated yet,
 * because the migration has failed.
 */
async function loadLearner(): Promise<boolean> {
  if (await loadCurrentUser()) return true;
  const tables = await DatabaseToolsFactory.getTableManager();
  return !(await tables.isExists(OLD_LEARNER_TABLES.USER));
}

interface WaysOut {
  onAskedLogout: () => void;
  onSignInUnfinished: () => void;
}

/** Loads the learner, then the data that the signed-in part of the app needs. */
export class Initializer {
  /** Resolves when the first page can be shown. */
  async loadInitial({ onAskedLogout, onSignInUnfinished }: WaysOut): Promise<void> {
    // Still true after a sign-in or a language change, because another first page was drawn before.
    FirstPageStore.setState({ isDrawn: false });
    // True if the app was closed during the sign-in.
    if (isSignInUnfinished()) return onSignInUnfinished();
    if (User.getCurrent().id === GUEST_ID) {
      const isRead = await attempt("Loading the learner", loadLearner);
      // Don't sign the learner out if the database can't be read: private browser windows delete it
      // after a while, and a full phone can't open it.
      if (!isRead) return onSignInUnfinished();
    }
    if (User.getCurrent().id === GUEST_ID) {
      onAskedLogout();
      new ErrorManager("User has not found in Database. Log Out asked.").log();
      new StoreResetManager().clearOnLogout();
      return;
    }
    // Wait only for the genres: the Explore page orders its sections by them.
    const genres = attempt("Loading the genres", () => GenresLoader.getInstance().init());
    void attempt("Loading the progress", loadProgress);
    void loadTheRest();
    await genres;
  }
}
