import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";

const doNothing = () => {};

/** A press that just misses a control in here must not close the page around it. */
export const OpaqueTouchingView = ({ children }: { children: ReactNode }) => (
  <Pressable accessible={false} tabIndex={-1} onPress={doNothing} style={styles.view}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ view: { maxWidth: "100%" } });
