import type { ReactNode } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Uncovered } from "../frame/Uncovered";
import { ANSWER_WIDTH } from "./useLetterGrid";

/** The area in which learners type, in questions and in corrections. */
export const AnswerArea = ({ children }: { children: ReactNode }) => {
  const styles = useStyles(AnswerAreaStyles);
  return (
    <View style={styles.margins}>
      <Uncovered isSolution style={styles.area}>
        {children}
      </Uncovered>
    </View>
  );
};

const AnswerAreaStyles = createStyleSheet(() => ({
  margins: { alignItems: "center", paddingHorizontal: 8 },
  area: {
    width: ANSWER_WIDTH,
    maxWidth: "100%",
    alignItems: "center",
    marginTop: { S_0: 4, L_744: 10, XXL_1024: 20 },
  },
}));
