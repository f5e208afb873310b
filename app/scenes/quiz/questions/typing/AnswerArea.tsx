import type { ReactNode } from "react";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Essential } from "../frame/Essential";
import { useAnswerWidth } from "./useLetterGrid";

/** The area in which learners type, in questions and in corrections. */
export const AnswerArea = ({ children }: { children: ReactNode }) => {
  const styles = useStyles(AnswerAreaStyles);
  return (
    <Essential isSolution style={[styles.area, { width: useAnswerWidth() }]}>
      {children}
    </Essential>
  );
};

const AnswerAreaStyles = createStyleSheet(() => ({
  area: {
    alignSelf: "center",
    alignItems: "center",
    marginTop: { S_0: 4, L_744: 10, XXL_1024: 20 },
  },
}));
