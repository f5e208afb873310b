import type { ReactNode } from "react";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Uncovered } from "../frame/Uncovered";
import { useAnswerWidth } from "./useLetterGrid";

/** The area in which learners type, in questions and in corrections. */
export const AnswerArea = ({ children }: { children: ReactNode }) => {
  const styles = useStyles(AnswerAreaStyles);
  return (
    <Uncovered isSolution style={[styles.area, { width: useAnswerWidth() }]}>
      {children}
    </Uncovered>
  );
};

const AnswerAreaStyles = createStyleSheet(() => ({
  area: {
    alignSelf: "center",
    alignItems: "center",
    marginTop: { S_0: 4, L_744: 10, XXL_1024: 20 },
  },
}));
