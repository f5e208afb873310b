import type { BottomTabBarButtonProps } from "@react-navigation/bottom-tabs";
import { Pressable, StyleSheet } from "react-native";

const styles = StyleSheet.create({
  button: {
    flex: 1,
    // As high as the tab bar, so that taps above and below the icon work, too.
    height: 72,
    marginVertical: -14,
    justifyContent: "center",
    padding: 0,
    // In browsers, a double tap would select the title.
    userSelect: "none",
  },
});

export const TabButton = ({ style, ref: _ref, ...button }: BottomTabBarButtonProps) => (
  <Pressable {...button} role="tab" style={[style, styles.button]} />
);
