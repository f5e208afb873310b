import { useLayoutEffect, useState } from "react";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { Migration } from "./migrations/Migration";
import { RootNavigationManager, RootScreenType } from "./RootNavigationManager";
import { LibrariesInitializator, startApplication } from "./startApplication";

/** Starts the app and returns the current root screen. */
export const useRootNavigation = () => {
  const [screen, screenDispatcher] = useState(RootScreenType.SPLASH);
  // Shared with the migration screen, which shows the progress of the running migrations.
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

  // A layout effect, so that this starts before the splash screen is drawn.
  useLayoutEffect(() => {
    void startApplication(new LibrariesInitializator(), rootNavigation);
    return () => rootNavigation.flush();
  }, [rootNavigation]);

  return { screen, migration, rootNavigation };
};
