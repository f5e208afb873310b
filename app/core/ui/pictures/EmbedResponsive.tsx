import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { createStyleSheet, useStyles } from "../theme";

/** The height of a box as a share of its width; NONE draws the content without a box. */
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

const SPACERS: Partial<Record<EmbedResponsiveStyles, `${number}%`>> = {
  [EmbedResponsiveStyles.SIZE_4_3]: "75%",
  [EmbedResponsiveStyles.SIZE_3_2]: "66.6%",
  [EmbedResponsiveStyles.SIZE_16_9]: "56.25%",
};

const BoxStyles = createStyleSheet(() => ({
  box: { width: "100%", position: "relative", overflow: "hidden" },
  content: { position: "absolute", inset: 0 },
}));

export const EmbedResponsive = (props: EmbedResponsiveProps) => {
  const { variant = EmbedResponsiveStyles.DEFAULT, variantStyleWrapper, children } = props;
  const styles = useStyles(BoxStyles);
  if (variant === EmbedResponsiveStyles.NONE) return children;

  return (
    <View style={[styles.box, variantStyleWrapper]}>
      {/* A padding in percent follows the width; it gives the box its height, unless a style does. */}
      <View style={{ paddingTop: SPACERS[variant] ?? "100%" }} />
      <View style={styles.content}>{children}</View>
    </View>
  );
};
