import { type ReactNode, useEffect, useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { useStore } from "zustand";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { Initializer } from "./initializers/Initializer";

interface RootInitializerProps {
  onAskedLogout: () => void;
  children: ReactNode;
}

/** Shows its content once the learner and what the first page needs are loaded. */
export const RootInitializer = ({ onAskedLogout, children }: RootInitializerProps) => {
  const styles = useStyles(RootNavigationStyles);
  const { colors } = useTheme();
  const languageCode = useStore(CurrentLanguageStore, (state) => state.code);
  const [isWaiting, setIsWaiting] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each language has its own data
  useEffect(() => {
    void new Initializer().loadInitial(onAskedLogout).then(() => {
      setIsWaiting(false);
      const user = User.getCurrent();
      if (!user.role.isGuest()) InstabugManager.setBasicUserData(user);
    });
  }, [languageCode]);

  if (!isWaiting) return children;
  return (
    <View style={styles.centeredLoader}>
      <ActivityIndicator aria-label={_("Loading")} size="large" color={colors.primarySupport} />
    </View>
  );
};
