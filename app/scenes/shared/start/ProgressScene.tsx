import { type ReactNode, useEffect } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { keepAwake } from "@/platform/keepAwake";
import { SplashLogo } from "./SplashLogo";

interface ProgressSceneProps {
  /** In percent. */
  progress: number;
  title?: string;
  /** Rendered below the logo. */
  children?: ReactNode;
}

const ProgressSceneStyles = createStyleSheet(({ colors, fonts }) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    // In a short window, keeps the logo away from the progress bar.
    paddingVertical: { S_0: 120, L_744: 150 },
    backgroundColor: colors.background,
  },
  logo: { flexShrink: 1, width: { S_0: 200, L_744: 300 }, height: { S_0: 200, L_744: 300 } },
  bottom: { position: "absolute", left: 0, right: 0, bottom: { S_0: 80, L_744: 110 }, height: 4 },
  track: { height: 4, backgroundColor: colors.primary50 },
  done: { height: 4, backgroundColor: colors.primary },
  caption: {
    position: "absolute",
    top: 12,
    left: 0,
    right: 0,
    textAlign: "center",
    color: colors.text,
    fontSize: fonts.size.l,
  },
}));

/** A page for long operations that the learner has to wait for, with a progress bar. */
export const ProgressScene = ({ progress, title, children }: ProgressSceneProps) => {
  const styles = useStyles(ProgressSceneStyles);
  // Keep the screen on: otherwise, the phone would go to sleep and suspend the operation.
  useEffect(() => keepAwake.keepOn(), []);
  const caption = title ? `${title} (${Math.round(progress)}%)` : `${progress}%`;
  return (
    <View style={styles.page}>
      <SplashLogo style={styles.logo} />
      {children}
      <View style={styles.bottom}>
        <View
          accessible
          role="progressbar"
          aria-label={caption}
          aria-valuenow={Math.round(progress)}
          style={styles.track}
        >
          <View style={[styles.done, { width: `${progress}%` }]} />
        </View>
        <Text aria-hidden style={styles.caption}>
          {caption}
        </Text>
      </View>
    </View>
  );
};
