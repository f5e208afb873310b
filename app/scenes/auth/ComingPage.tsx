/*
 * Shows a page with a header and a single translated message in the middle. It takes no props and
 * keeps no state.
 */
import { Text, View } from "react-native";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

/**
 * The text reaches its full 480 once the page is 544 wide, since the padding takes 32 on each
 * side. On narrower pages it shrinks and wraps.
 */
const ComingPageStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  text: { maxWidth: 480, color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
}));

/** Says honestly that this version can't do it yet. */
export const ComingPage = () => {
  const styles = useStyles(ComingPageStyles);
  useAppNavigator(); // It notes which page is in front.
  return (
    <View style={styles.page}>
      <NavigationHeader />
      <View style={styles.content}>
        <Text style={styles.text}>
          {_("This page isn't ready yet. It comes with a next version.")}
        </Text>
      </View>
    </View>
  );
};
