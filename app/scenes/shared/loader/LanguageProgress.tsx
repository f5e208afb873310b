import { useEffect } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { keepAwake } from "@/platform/keepAwake";
import { DelayRender } from "../loading/DelayRender";

/**
 * In milliseconds. After this time, a text explains the wait. Usually, the language is already on
 * the device, and the wait is shorter.
 */
const UNEXPLAINED_WAIT = 1500;

const LanguageProgressStyles = createStyleSheet(({ colors, fonts }) => ({
  ground: {
    position: "absolute",
    inset: 0,
    backgroundColor: colors.background,
  },
  // Placed below the loader, which is in the middle of the page.
  reason: {
    position: "absolute",
    top: "50%",
    left: 0,
    right: 0,
    paddingHorizontal: 20,
    paddingTop: { S_0: 110, L_744: 120, XXL_1024: 140 },
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
}));

/** Explains a long wait while the database of a language is being downloaded. */
export const LanguageProgress = ({ progress }: { progress: number }) => {
  const styles = useStyles(LanguageProgressStyles);
  // Keep the screen on: otherwise, the phone would go to sleep and suspend the download.
  useEffect(() => keepAwake.keepOn(), []);
  return (
    <DelayRender delay={UNEXPLAINED_WAIT}>
      <View style={styles.ground}>
        <Text role="status" style={styles.reason}>
          {_("Getting your language ready...")}
          {progress > 0 && progress < 100 && ` (${progress}%)`}
        </Text>
      </View>
    </DelayRender>
  );
};
