import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";

const ROOM_FOR_TWO = 600;

/** On a screen that lies on its side the answer can stand beside what is asked. */
export function useIsOnItsSide(): boolean {
  const { width, height } = useWindowDimensions();
  return width > height && width >= ROOM_FOR_TWO;
}

interface SideBySideProps {
  /** Otherwise the answer stands below. */
  isOn: boolean;
  /** Only the end may be in sight: there both end. */
  isEndShared?: boolean;
  asked: ReactNode;
  /** The answer. */
  children: ReactNode;
}

export const SideBySide = ({ isOn, isEndShared, asked, children }: SideBySideProps) => (
  <View style={isOn && [styles.row, isEndShared && styles.sharedEnd]}>
    <View style={isOn && styles.half}>{asked}</View>
    <View style={isOn && styles.half}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  /** From the top: the answers stay where they are when the translation appears beside them. */
  row: { flexDirection: "row", alignItems: "flex-start" },
  sharedEnd: { alignItems: "flex-end" },
  half: { width: "50%" },
});
