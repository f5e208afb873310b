import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/** Aspect ratio of the box. DEFAULT is square; NONE renders the children without a box. */
export enum EmbedResponsiveStyles {
  DEFAULT,
  SIZE_4_3,
  SIZE_3_2,
  SIZE_16_9,
  NONE,
}

interface EmbedResponsiveProps {
  variant?: EmbedResponsiveStyles;
  variantStyleWrapper?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Width divided by height. */
const RATIOS: Partial<Record<EmbedResponsiveStyles, number>> = {
  [EmbedResponsiveStyles.SIZE_4_3]: 1 / 0.75,
  [EmbedResponsiveStyles.SIZE_3_2]: 1 / 0.666,
  [EmbedResponsiveStyles.SIZE_16_9]: 1 / 0.5625,
};

const styles = StyleSheet.create({ box: { width: "100%", overflow: "hidden" } });

export const EmbedResponsive = (props: EmbedResponsiveProps) => {
  const { variant = EmbedResponsiveStyles.DEFAULT, variantStyleWrapper, children } = props;
  if (variant === EmbedResponsiveStyles.NONE) return children;

  // With a fixed height, leave out the aspect ratio: phones would compute the width from it.
  const isHeightGiven = StyleSheet.flatten(variantStyleWrapper)?.height !== undefined;
  const shape = !isHeightGiven && { aspectRatio: RATIOS[variant] ?? 1 };
  return <View style={[styles.box, shape, variantStyleWrapper]}>{children}</View>;
};
