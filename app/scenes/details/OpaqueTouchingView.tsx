import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";

const doNothing = () => {};

/** Prevents a press that just misses one of the children from closing the page. */
export const OpaqueTouchingView = ({ children }: { children: ReactNode }) => (
  <Pressable accessible={false} tabIndex={-1} onPress={doNothing} style={styles.view}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ view: { maxWidth: "100%" } });
