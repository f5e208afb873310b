import { createContext, type ReactNode, useState } from "react";
import { View } from "react-native";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { useIsLandscape } from "../frame/columns";
import { Essential } from "../frame/Essential";
import { useKeepVisible } from "../frame/QuestionFrame";
import { useAnswerWidth } from "./useLetterGrid";

/** Takes the height of a tooltip above the answer. If it doesn't fit there, the answer moves down. */
export const MakeRoomAbove = createContext((_height: number) => {});

interface AnswerAreaProps {
  /** Shown above the answer. Tooltips cover it. */
  hint?: ReactNode;
  children: ReactNode;
}

/** The area in which learners type, in questions and in corrections. */
export const AnswerArea = ({ hint, children }: AnswerAreaProps) => {
  const styles = useStyles(AnswerAreaStyles);
  const keepVisible = useKeepVisible();
  const [tooltipHeight, makeRoomAbove] = useState(0);
  // In portrait, tooltips extend over the question, unless it is so long that it scrolls.
  const minHeight = useBreakpointValue({
    XS: tooltipHeight,
    S_0: useIsLandscape() ? tooltipHeight : 0,
  });
  return (
    <MakeRoomAbove value={makeRoomAbove}>
      {hint && (
        <View
          ref={tooltipHeight > 0 ? keepVisible : undefined}
          collapsable={false}
          style={{ minHeight }}
        >
          {hint}
        </View>
      )}
      <Essential isSolution style={[styles.area, { width: useAnswerWidth() }]}>
        {children}
      </Essential>
    </MakeRoomAbove>
  );
};

const AnswerAreaStyles = createStyleSheet(() => ({
  area: {
    alignSelf: "center",
    alignItems: "center",
    marginTop: { S_0: 4, L_744: 10, XXL_1024: 20 },
  },
}));
