import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { useFrameRoom } from "./QuestionFrame";

const ROOM_FOR_TWO = 600;

/** True in landscape, if there is room to show the answer next to the question. */
export function useIsLandscape(): boolean {
  const { width, height } = useWindowDimensions();
  return width > height && width >= ROOM_FOR_TWO;
}

/** True for phones in landscape, which have the least height. */
export const useIsLandscapePhone = () => useIsLandscape() && !DeviceInfo.isTablet();

/**
 * The breakpoint for letters, words and keys. Phones in landscape are as wide as tablets, but too
 * low for the sizes of tablets.
 */
export const useLetterBreakpoint = () => (useIsLandscapePhone() ? "M_390" : undefined);

/** The margins of the question and the answer when they are next to each other. */
export const HALF_MARGIN = { S_0: 16, L_744: 24 };

interface SideBySideProps {
  /** Places the answer next to the question even if there is enough height to show it below. */
  isAlways?: boolean;
  asked: ReactNode;
  /** The answer. */
  children: ReactNode;
}

export const SideBySide = ({ isAlways, asked, children }: SideBySideProps) => {
  const isShort = useFrameRoom() === "least";
  const isOn = useIsLandscape() && (isAlways || isShort);
  return (
    <View style={isOn && styles.row}>
      <View style={isOn && styles.half}>{asked}</View>
      <View style={isOn && styles.half}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  /**
   * Aligned to the top, so that the answers don't move when the translation appears next to them.
   */
  row: { flexDirection: "row", alignItems: "flex-start" },
  half: { width: "50%" },
});
