import { useEffect, useState } from "react";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { RootScreenType } from "@/core/shared/RootScreenType";
import { LibrariesInitializator } from "./LibrariesInitializator";
import { RootNavigationManager } from "./RootNavigationManager";
import { startApplication } from "./startApplication";

/** Starts the application and tells which root screen is shown. */
export const useRootNavigation = () => {
  const [screen, screenDispatcher] = useState(RootScreenType.SPLASH);
  const [rootNavigation] = useState(
    () =>
      new RootNavigationManager({
        authorizationChecker: AuthorizationChecker,
        dbInitializator: { initialize: async () => {} },
        migrator: { needsMigration: () => false, proceedMigration: async () => {} },
        screenDispatcher,
      }),
  );

  useEffect(() => {
    void startApplication(new LibrariesInitializator(), rootNavigation);
    return () => rootNavigation.flush();
  }, [rootNavigation]);

  return { screen, rootNavigation };
};
