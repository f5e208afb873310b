import type { BottomTabBarButtonProps } from "@react-navigation/bottom-tabs";
import { Pressable, StyleSheet } from "react-native";

const styles = StyleSheet.create({
  // In browsers, two quick taps would select the title.
  button: { flex: 1, justifyContent: "center", padding: 0, userSelect: "none" },
});
/** The bar is higher than its buttons: a finger may miss them by this much. */
const ROOM_AROUND = { top: 14, bottom: 14 };

export const TabButton = ({ style, ref: _ref, ...button }: BottomTabBarButtonProps) => (
  <Pressable {...button} hitSlop={ROOM_AROUND} style={[style, styles.button]} />
);
