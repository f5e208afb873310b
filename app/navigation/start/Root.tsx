import { type ReactNode, useEffect, useLayoutEffect, useState } from "react";
import { Text, View } from "react-native";
import { useStore } from "zustand";
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { attempt } from "@/core/logging/attempt";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { screenLight } from "@/platform/screenLight";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { AfterAWhile } from "@/scenes/shared/loading/AfterAWhile";
import { RootStack } from "../stacks/RootStack";
import { Initializer } from "./Initializer";
import { WaitingView } from "./WaitingView";

interface RootProps {
  onLogout: () => void;
  onDatabaseLost: () => void;
}

/** Most changes end sooner. */
const UNEXPLAINED_WAIT = 1500;

const GuardStyles = createStyleSheet(({ colors, fonts }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
  // Below the loader in the middle.
  reason: {
    position: "absolute",
    top: "50%",
    width: "100%",
    paddingHorizontal: 20,
    paddingTop: { S_0: 110, L_744: 120, XXL_1024: 140 },
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
}));

/** A change of the learning language takes the whole signed-in application down and builds it anew. */
export const RootLanguageGuard = (props: RootProps) => {
  const styles = useStyles(GuardStyles);
  const { isLoading, progress } = useStore(CurrentLanguageStore);
  // A phone that turns it off goes to sleep, and the download with it.
  useEffect(() => (isLoading ? screenLight.keepOn() : undefined), [isLoading]);
  if (!isLoading) return <Root {...props} />;

  return (
    <View style={styles.ground}>
      <QVLoader />
      <AfterAWhile patience={UNEXPLAINED_WAIT}>
        <Text role="status" style={styles.reason}>
          {_("Getting your language ready...")}
          {progress > 0 && progress < 100 && ` (${progress}%)`}
        </Text>
      </AfterAWhile>
    </View>
  );
};

/** The signed-in application. Signing out moves to no page: it takes the user away, seen here. */
const Root = ({ onLogout, onDatabaseLost }: RootProps) => {
  const userId = useStore(CurrentUserStore, (state) => state.id);

  useNonInitialEffect(() => {
    void attempt("Checking the sign-in", async () => {
      if (!(await AuthorizationChecker.isUserAuthorized())) onLogout();
    });
  }, [userId]);

  return (
    <RootInitializer onAskedLogout={onLogout} onDatabaseLost={onDatabaseLost}>
      <RootStack />
    </RootInitializer>
  );
};

interface RootInitializerProps {
  onAskedLogout: () => void;
  onDatabaseLost: () => void;
  children: ReactNode;
}

/** Shows its content once the learner and what the first page needs are loaded. */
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
