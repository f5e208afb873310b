/*
 * Shows the signed-in app, or a loader in its place while `isLoading` is set. `Root` leaves the
 * tree meanwhile, so its state is lost and its effects run again afterwards.
 */
import { View } from "react-native";
import { useStore } from "zustand";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Root } from "./Root";

interface RootLanguageGuardProps {
  onLogout: () => void;
}

const GuardStyles = createStyleSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
}));

/** A change of the learning language takes the whole signed-in application down and builds it anew. */
export const RootLanguageGuard = ({ onLogout }: RootLanguageGuardProps) => {
  const styles = useStyles(GuardStyles);
  // Both hooks must stay above the early return, since React needs the same hooks in each render.
  const isChanging = useStore(CurrentLanguageStore, (state) => state.isLoading);
  if (!isChanging) return <Root onLogout={onLogout} />;

  return (
    <View style={styles.ground}>
      <QVLoader />
    </View>
  );
};
