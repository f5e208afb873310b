import { ErrorManager } from "@/api/ErrorManager";
import { loadCurrentUser } from "@/auth/user/loadCurrentUser";
import { attempt } from "@/core/logging/attempt";
import { User } from "@/core/session/User";
import { StoreResetManager } from "@/core/stores/StoreResetManager";
import { DownloadedInitializator } from "./DownloadedInitializator";
import { GenresInitializator } from "./GenresInitializator";
import { LanguagesListInitializator } from "./LanguagesListInitializator";
import { ProgressInitializator } from "./ProgressInitializator";
import { RatingInitializator } from "./RatingInitializator";
import { SystemFlashcardsInitializator } from "./SystemFlashcardsInitializator";

export interface Initializator {
  /** Ends when the first page may be shown; what that page doesn't need goes on by itself. */
  init(): Promise<void>;
}

const NOBODY = 0;

/** Loads the learner, and then what the signed-in application needs. */
export class Initializer {
  async loadInitial(onAskedLogout?: () => void): Promise<void> {
    if (User.getCurrent().id === NOBODY) await attempt("Loading the learner", loadCurrentUser);
    if (User.getCurrent().id === NOBODY) {
      onAskedLogout?.();
      new ErrorManager("User has not found in Database. Log Out asked.").log();
      new StoreResetManager().clearOnLogout();
      return;
    }
    await Promise.all(
      this.getInitialInitializators().map((item) =>
        attempt(item.constructor.name, () => item.init()),
      ),
    );
  }

  getInitialInitializators(): Initializator[] {
    return [
      new GenresInitializator(),
      new LanguagesListInitializator(),
      new SystemFlashcardsInitializator(),
      new RatingInitializator(),
      new DownloadedInitializator(),
      new ProgressInitializator(),
    ];
  }
}
