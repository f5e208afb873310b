import { useMemo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { FluencyProgressManager } from "@/content/vocabulary/FluencyProgressManager";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { FluencyKey } from "@/database/fluency/FluencyManager";
import { QVProgressItem } from "@/scenes/shared/progress/QVProgressItem";
import { useFluency } from "@/scenes/shared/progress/useFluency";

interface FluencyBarProps {
  of: FluencyKey;
  style?: StyleProp<ViewStyle>;
}

/** A bar that shows how well the learner knows a word or caption. */
export const FluencyBar = ({ of, style }: FluencyBarProps) => {
  const fluency = useFluency(of);
  const progress = useMemo(() => new FluencyProgressManager(fluency), [fluency]);
  const styles = useStyles(FluencyBarStyles);
  return <QVProgressItem entity={progress} style={[styles.bar, style]} />;
};

const FluencyBarStyles = createStyleSheet(({ colors }) => ({
  bar: {
    height: { S_0: 7, L_744: 9, XXL_1024: 12 },
    marginBottom: 0,
    // Translucent, so that an empty bar is also visible on the gray rows of the dark theme.
    backgroundColor: `${colors.gray50}80`,
  },
}));
