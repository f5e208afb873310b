import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { useFrameRoom } from "./QuestionFrame";

const ROOM_FOR_TWO = 600;

/** On a screen that lies on its side the answer can stand beside what is asked. */
export function useIsOnItsSide(): boolean {
  const { width, height } = useWindowDimensions();
  return width > height && width >= ROOM_FOR_TWO;
}

/** A phone that lies on its side has the least height of all. */
export const useIsFlat = () => useIsOnItsSide() && !DeviceInfo.isTablet();

/** It is as wide as a tablet, but letters, words and keys of that size would not fit into its height. */
export const useLetterBreakpoint = () => (useIsFlat() ? "M_390" : undefined);

/** On the left and right of each half. */
export const HALF_MARGIN = { S_0: 16, L_744: 24 };

interface SideBySideProps {
  /** Also where there is room for the answer below. */
  isAlways?: boolean;
  asked: ReactNode;
  /** The answer. */
  children: ReactNode;
}

export const SideBySide = ({ isAlways, asked, children }: SideBySideProps) => {
  const isLow = useFrameRoom() === "least";
  const isOn = useIsOnItsSide() && (isAlways || isLow);
  return (
    <View style={isOn && styles.row}>
      <View style={isOn && styles.half}>{asked}</View>
      <View style={isOn && styles.half}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  /** From the top: the answers stay where they are when the translation appears beside them. */
  row: { flexDirection: "row", alignItems: "flex-start" },
  half: { width: "50%" },
});
