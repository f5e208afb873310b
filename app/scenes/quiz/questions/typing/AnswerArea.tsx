import { createContext, type ReactNode, useContext, useState } from "react";
import { View } from "react-native";
import { createStyleSheet, Shrinkage, useStyles } from "@/core/ui/theme";
import { LOW, useFreeHeight, useIsLandscape } from "../frame/columns";
import { Essential } from "../frame/Essential";
import { useKeepVisible } from "../frame/QuestionFrame";
import { useAnswerWidth } from "./useLetterGrid";

/** Takes the height of a tooltip above the answer. If it would be cut off, the answer moves down. */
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
  const isLandscape = useIsLandscape();
  const isLow = useFreeHeight() < LOW;
  const isScrolling = useContext(Shrinkage) === 1;
  // Tooltips may cover what is above the answer: the title, or the question in portrait. In low
  // windows, the title is in the header instead. Content that scrolls cuts tooltips off.
  const minHeight = (isLandscape && isLow) || isScrolling ? tooltipHeight : 0;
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
