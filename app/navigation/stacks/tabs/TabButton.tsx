import type { BottomTabBarButtonProps } from "@react-navigation/bottom-tabs";
import { Pressable, StyleSheet } from "react-native";

const styles = StyleSheet.create({ button: { flex: 1, justifyContent: "center", padding: 0 } });
/** The bar is higher than its buttons: a finger may miss them by this much. */
const ROOM_AROUND = { top: 14, bottom: 14 };

export const TabButton = ({ style, ref: _ref, ...button }: BottomTabBarButtonProps) => (
  <Pressable {...button} hitSlop={ROOM_AROUND} style={[style, styles.button]} />
);
