import type { BottomTabBarButtonProps } from "@react-navigation/bottom-tabs";
import { Pressable, StyleSheet } from "react-native";

const styles = StyleSheet.create({
  button: {
    flex: 1,
    // The bar is higher than its items: a finger may miss them.
    height: 72,
    marginVertical: -14,
    justifyContent: "center",
    padding: 0,
    // In browsers, two quick taps would select the title.
    userSelect: "none",
  },
});

export const TabButton = ({ style, ref: _ref, ...button }: BottomTabBarButtonProps) => (
  <Pressable {...button} role="tab" style={[style, styles.button]} />
);
