/*
 * Turns the current screen value into a scene and reports what happens there to `rootNavigation`.
 * A sign-in, a sign-out or an unfinished sign-in makes it dispatch another screen, which is then
 * rendered here.
 */
import { MigrationScene } from "@/scenes/start/MigrationScene";
import { SplashScene } from "@/scenes/start/SplashScene";
import { lazyPage } from "../stacks/lazyPage";
import { RootLanguageGuard } from "./Root";
import { RootScreenType } from "./RootNavigationManager";
import type { useRootNavigation } from "./useRootNavigation";

const AuthStack = lazyPage(async () => (await import("../lazyModules")).AuthStack, SplashScene);

/**
 * Renders the current root screen. Signed-in and signed-out pages have separate navigations, of
 * which only one exists at a time.
 */
export const RootScreen = (root: ReturnType<typeof useRootNavigation>) => {
  const { screen, migration, rootNavigation } = root;
  // Covers all members of the enum, so a new one needs its own case.
  switch (screen) {
    case RootScreenType.SPLASH:
      return <SplashScene />;
    case RootScreenType.MIGRATION:
      return <MigrationScene migrationManager={migration} />;
    case RootScreenType.NAVIGATION:
      // The arrow functions keep `this`: passed bare, the methods would lose the manager whose
      // options they read.
      return (
        <RootLanguageGuard
          onLogout={() => rootNavigation.onUserLoggedOut()}
          onSignInUnfinished={() => rootNavigation.onSignInUnfinished()}
        />
      );
    // Both screens give the same component in the same place, so a move between them changes
    // `isSignedIn` but keeps the stack mounted.
    case RootScreenType.WELCOME:
    case RootScreenType.LOGIN_PROGRESS:
      return (
        <AuthStack
          isSignedIn={screen === RootScreenType.LOGIN_PROGRESS}
          onAuthCompleted={() => rootNavigation.onAuthCompleted()}
        />
      );
  }
};
