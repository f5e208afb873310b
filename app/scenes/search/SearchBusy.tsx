import { ActivityIndicator, Text, View } from "react-native";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";

/**
 * In milliseconds. After this time, a text explains the wait: only preparing the search takes so
 * long.
 */
const LONGEST_SEARCH = 1000;

/** A loading indicator on top of the page, so that the results don't move when it appears. */
export const SearchBusy = () => {
  const styles = useStyles(SearchBusyStyles);
  const { colors } = useTheme();
  return (
    <View pointerEvents="none" style={styles.place}>
      <View style={styles.sign}>
        <ActivityIndicator accessibilityLabel={_("Loading")} color={colors.primarySupport} />
        <DelayRender delay={LONGEST_SEARCH}>
          <Text role="status" style={styles.text}>
            {_("Getting search ready...")}
          </Text>
        </DelayRender>
      </View>
    </View>
  );
};

const SearchBusyStyles = createStyleSheet(({ colors, fonts }) => ({
  place: { position: "absolute", top: 8, left: 0, right: 0, alignItems: "center" },
  sign: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: colors.background,
  },
  text: { color: colors.text, fontSize: fonts.size.m },
}));
