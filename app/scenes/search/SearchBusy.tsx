import { ActivityIndicator, View } from "react-native";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

/** Lies over the page, so that nothing moves when it comes and goes. */
export const SearchBusy = () => {
  const styles = useStyles(SearchBusyStyles);
  const { colors } = useTheme();
  return (
    <View pointerEvents="none" style={styles.place}>
      <ActivityIndicator aria-label={_("Loading")} color={colors.primarySupport} />
    </View>
  );
};

const SearchBusyStyles = createStyleSheet(() => ({
  place: { position: "absolute", top: 12, left: 0, right: 0, alignItems: "center" },
}));
