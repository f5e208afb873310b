import { type ReactNode, useLayoutEffect, useState } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { attempt } from "@/core/logging/attempt";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { LanguageProgress } from "@/scenes/shared/loader/LanguageProgress";
import { RootStack } from "../stacks/RootStack";
import { Initializer } from "./Initializer";
import { WaitingView } from "./WaitingView";

interface RootProps {
  onLogout: () => void;
  onSignInUnfinished: () => void;
}

const GuardStyles = createStyleSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
}));

/**
 * Removes the whole signed-in part of the app during a language change, and creates it again
 * afterwards.
 */
export const RootLanguageGuard = (props: RootProps) => {
  const styles = useStyles(GuardStyles);
  const { isLoading, progress } = useStore(CurrentLanguageStore);
  if (!isLoading) return <Root {...props} />;

  return (
    <View style={styles.ground}>
      <QVLoader />
      <LanguageProgress progress={progress} />
    </View>
  );
};

/**
 * The signed-in part of the app. A sign-out only removes the current user. This component notices
 * that and calls `onLogout`.
 */
const Root = ({ onLogout, onSignInUnfinished }: RootProps) => {
  const userId = useStore(CurrentUserStore, (state) => state.id);

  useNonInitialEffect(() => {
    void attempt("Checking the sign-in", async () => {
      if (!(await AuthorizationChecker.isUserAuthorized())) onLogout();
    });
  }, [userId]);

  return (
    <RootInitializer onAskedLogout={onLogout} onSignInUnfinished={onSignInUnfinished}>
      <RootStack />
    </RootInitializer>
  );
};

interface RootInitializerProps {
  onAskedLogout: () => void;
  onSignInUnfinished: () => void;
  children: ReactNode;
}

/** Shows a loader until the learner and the data for the first page are loaded. */
const RootInitializer = ({ children, ...ways }: RootInitializerProps) => {
  const languageCode = useStore(CurrentLanguageStore, (state) => state.code);
  const [isWaiting, setIsWaiting] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each language has its own data
  useLayoutEffect(() => {
    void new Initializer().loadInitial(ways).then(() => {
      setIsWaiting(false);
      const user = User.getCurrent();
      if (!user.role.isGuest()) InstabugManager.setBasicUserData(user);
    });
  }, [languageCode]);

  return isWaiting ? <WaitingView /> : children;
};
