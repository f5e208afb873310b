/*
 * Draws the bar at the top of a screen and lays out its children in a row. The bar grows by the
 * top inset and pads its content by the same amount, so the row keeps its height.
 */
import { memo, type ReactNode, useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useStyles } from "../theme";
import { NavigationHeaderStyles } from "./NavigationHeaderStyles";

export interface NavigationHeaderCoreProps {
  showLine?: boolean;
  /** False on a screen that already keeps clear of the status bar. */
  useSafeArea?: boolean;
  children?: ReactNode;
}

export const NavigationHeaderCore = memo((props: NavigationHeaderCoreProps) => {
  const { showLine = false, useSafeArea = true, children } = props;
  const styles = useStyles(NavigationHeaderStyles);
  const insets = useContext(SafeAreaInsetsContext);
  // Without a safe area provider the inset counts as 0. A bar of 60 with an inset of 47 becomes
  // 107 high with 47 of padding, which leaves 60 for the row.
  const top = useSafeArea ? (insets?.top ?? 0) : 0;

  return (
    <View
      style={[
        styles.header,
        { height: Number(styles.header.height) + top, paddingTop: top },
        showLine && styles.headerWithLine,
      ]}
    >
      <View style={styles.container}>{children}</View>
    </View>
  );
});
