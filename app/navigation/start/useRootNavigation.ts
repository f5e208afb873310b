import { useLayoutEffect, useState } from "react";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { Migration } from "./migrations/Migration";
import { RootNavigationManager, RootScreenType } from "./RootNavigationManager";
import { LibrariesInitializator, startApplication } from "./startApplication";

/** Starts the application and tells which root screen is shown. */
export const useRootNavigation = () => {
  const [screen, screenDispatcher] = useState(RootScreenType.SPLASH);
  // The migration screen shows the progress of the very migrations that the start runs.
  const [migration] = useState(() => new Migration());
  const [rootNavigation] = useState(
    () =>
      new RootNavigationManager({
        authorizationChecker: AuthorizationChecker,
        dbInitializator: DatabaseFactory.getInitializator(),
        migrator: migration,
        screenDispatcher,
      }),
  );

  // The splash screen needn't be on the screen for it.
  useLayoutEffect(() => {
    void startApplication(new LibrariesInitializator(), rootNavigation);
    return () => rootNavigation.flush();
  }, [rootNavigation]);

  return { screen, migration, rootNavigation };
};
