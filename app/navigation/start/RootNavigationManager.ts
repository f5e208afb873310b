import { attempt } from "@/core/logging/attempt";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";

export enum RootScreenType {
  MIGRATION,
  NAVIGATION,
  SPLASH,
  WELCOME,
  /** Loads the data of a signed-in learner if it is incomplete or the database is missing. */
  LOGIN_PROGRESS,
}

interface RootNavigationOptions {
  authorizationChecker: { isUserAuthorized(): Promise<boolean> };
  dbInitializator: { initialize(): Promise<void> };
  migrator: { needsMigration(): boolean; proceedMigration(): Promise<void> };
  screenDispatcher: (screen: RootScreenType) => void;
}

/** Chooses which of the root screens is shown. */
export class RootNavigationManager {
  constructor(private readonly options: RootNavigationOptions) {}

  /**
   * Prepares the database and shows the first screen. If a step fails, it is logged and skipped, so
   * that the learner is never stuck on the splash screen.
   */
  async prepareRootScreen(): Promise<void> {
    const { authorizationChecker, dbInitializator, screenDispatcher } = this.options;
    await attempt("Preparing the database", () => dbInitializator.initialize());
    await attempt("Migrating", () => this.migrate());
    const isAuthorized = await attempt("Checking the sign-in", () =>
      authorizationChecker.isUserAuthorized(),
    );
    screenDispatcher(isAuthorized ? RootScreenType.NAVIGATION : RootScreenType.WELCOME);
  }

  onAuthCompleted(): void {
    this.options.screenDispatcher(RootScreenType.NAVIGATION);
  }

  onUserLoggedOut(): void {
    this.options.screenDispatcher(RootScreenType.WELCOME);
  }

  onSignInUnfinished(): void {
    this.options.screenDispatcher(RootScreenType.LOGIN_PROGRESS);
  }

  /** Does nothing: there is nothing to release. */
  flush(): void {}

  private async migrate(): Promise<void> {
    const { migrator, screenDispatcher } = this.options;
    if (!migrator.needsMigration()) {
      LogFactory.getOuter().log("No migration needed", [LogTag.MIGRATION]);
      return;
    }
    screenDispatcher(RootScreenType.MIGRATION);
    await migrator.proceedMigration();
  }
}
