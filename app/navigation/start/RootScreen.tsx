import { RootScreenType } from "@/core/shared/RootScreenType";
import { SplashScene } from "@/scenes/start/SplashScene";
import { lazyPage } from "../stacks/lazyPage";
import type { useRootNavigation } from "./useRootNavigation";

const AuthStack = lazyPage(
  async () => (await import("../stacks/AuthStack")).AuthStack,
  SplashScene,
);

/** A change of the root screen drops the old one with all its navigation. */
export const RootScreen = (root: ReturnType<typeof useRootNavigation>) => {
  const { screen, rootNavigation } = root;
  switch (screen) {
    case RootScreenType.SPLASH:
      return <SplashScene />;
    case RootScreenType.WELCOME:
      return <AuthStack onAuthCompleted={() => rootNavigation.onAuthCompleted()} />;
  }
};
