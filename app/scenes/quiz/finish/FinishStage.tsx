import type { ReactNode } from "react";
import { useWindowDimensions, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface FinishStageProps {
  /** Stands below the rest, or beside it where the window is wide. */
  animation: ReactNode;
  children: ReactNode;
}

export const FinishStage = ({ animation, children }: FinishStageProps) => {
  const styles = useStyles(FinishStageStyles);
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  return (
    <View style={isWide ? styles.row : styles.column}>
      <View style={isWide ? styles.half : styles.whole}>{children}</View>
      {animation}
    </View>
  );
};

const FinishStageStyles = createStyleSheet(() => ({
  column: {
    width: "100%",
    maxWidth: { S_0: 360, L_744: 520, XXL_1024: 740 },
    alignItems: "center",
  },
  row: {
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 32,
    width: "100%",
  },
  whole: { width: "100%", alignItems: "center" },
  half: { flexShrink: 1, flexBasis: { S_0: 360, L_744: 420, XXL_1024: 480 }, alignItems: "center" },
}));
