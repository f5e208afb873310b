import { useEffect, useState } from "react";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { storedUserId } from "@/auth/user/storedUserId";
import { attempt } from "@/core/logging/attempt";
import { RootScreenType } from "@/core/shared/RootScreenType";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { LibrariesInitializator } from "./LibrariesInitializator";
import { Migration } from "./migrations/Migration";
import { RootNavigationManager } from "./RootNavigationManager";
import { startApplication } from "./startApplication";

/** The database is what a signed-in start waits for: it opens while the rest gets ready. */
function isUserAuthorized(): Promise<boolean> {
  if (storedUserId() !== undefined) {
    void attempt("Opening the database", () => DatabaseFactory.getCurrentDatabase());
  }
  return AuthorizationChecker.isUserAuthorized();
}

/** Starts the application and tells which root screen is shown. */
export const useRootNavigation = () => {
  const [screen, screenDispatcher] = useState(RootScreenType.SPLASH);
  // The migration screen shows the progress of the very migrations that the start runs.
  const [migration] = useState(() => new Migration());
  const [rootNavigation] = useState(
    () =>
      new RootNavigationManager({
        authorizationChecker: { isUserAuthorized },
        dbInitializator: DatabaseFactory.getInitializator(),
        migrator: migration,
        screenDispatcher,
      }),
  );

  useEffect(() => {
    void startApplication(new LibrariesInitializator(), rootNavigation);
    return () => rootNavigation.flush();
  }, [rootNavigation]);

  return { screen, migration, rootNavigation };
};
