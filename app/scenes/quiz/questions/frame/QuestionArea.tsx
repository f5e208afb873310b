import { type ReactNode, type RefObject, useLayoutEffect, useRef } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, Shrinkage, useStyles } from "@/core/ui/theme";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { useColumnWidth, useIsLandscape } from "./columns";
import { FloatingBadge } from "./FloatingBadge";
import { Column, FitAgain, heightOf, useColumn } from "./fitting";
import { KeepVisible } from "./QuestionFrame";

export interface QuestionAreaProps {
  /** What the learner is asked. */
  asked?: ReactNode;
  /** What the learner answers with. */
  children?: ReactNode;
  /** Something that the learner can do without. Shown below the answer. */
  extra?: ReactNode;
  /** Shows the badge for a right answer. */
  showBadge?: boolean;
  earnPoints?: number;
}

/**
 * Shows the answer below the question, or next to it in landscape. If a column doesn't fit, its
 * picture gets smaller and disappears. Then its letters and gaps get smaller. What still doesn't
 * fit scrolls: first the extras, then the question, and at last the answer.
 *
 * Measures after each change and before anything is painted, so that learners only see the result.
 */
export const QuestionArea = (props: QuestionAreaProps) => {
  const { asked, children, extra, showBadge, earnPoints } = props;
  const styles = useStyles(QuestionAreaStyles);
  const isLandscape = useIsLandscape();
  const columnWidth = useColumnWidth();
  const area = useRef<View>(null);
  const question = useRef<View>(null);
  const answer = useRef<View>(null);
  const extras = useRef<View>(null);
  const placeBadge = useRef<() => void>(null);
  const questionColumn = useColumn();
  const sideColumn = useColumn();
  const answerColumn = isLandscape ? sideColumn : questionColumn;

  const fit = useStableCallback(() => {
    const room = heightOf(area);
    const answerHeight = heightOf(answer) + heightOf(extras);
    questionColumn.fit(heightOf(question) + (isLandscape ? 0 : answerHeight), room);
    sideColumn.fit(isLandscape ? answerHeight : 0, room);
    placeBadge.current?.();
  });
  useLayoutEffect(fit);

  return (
    <FitAgain value={fit}>
      <View
        ref={area}
        collapsable={false}
        onLayout={fit}
        style={[styles.area, isLandscape ? styles.row : { width: columnWidth }]}
      >
        {asked && (
          <Part
            content={question}
            column={questionColumn}
            onResize={fit}
            style={[styles.asked, isLandscape && styles.half]}
          >
            {asked}
          </Part>
        )}
        <View style={isLandscape ? [styles.half, !asked && styles.whole] : styles.below}>
          <Part content={answer} column={answerColumn} onResize={fit} style={styles.answer}>
            {children}
          </Part>
          {extra && (
            <Part content={extras} column={answerColumn} onResize={fit} style={styles.extra}>
              {extra}
            </Part>
          )}
        </View>
        {showBadge && <FloatingBadge ref={placeBadge} area={area} points={earnPoints} />}
      </View>
    </FitAgain>
  );
};

/** For tooltips, which extend beyond their part. `ViewStyle` lacks the properties for browsers. */
const UNCLIPPED = { overflow: "visible", overflowX: "visible", overflowY: "visible" } as ViewStyle;

interface PartProps {
  content: RefObject<View | null>;
  column: ReturnType<typeof useColumn>;
  onResize: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A part that scrolls by itself, so that the others stay visible. */
const Part = ({ content, column, onResize, style, children }: PartProps) => {
  const styles = useStyles(QuestionAreaStyles);
  const scrollView = useRef<ScrollView>(null);
  /** The element that the learner is using: a text field, its keyboard or the microphone button. */
  const used = useRef<View>(null);

  const scrollTo = (y: number) => scrollView.current?.scrollTo({ y, animated: false });
  const showUsed = () => {
    const frame = scrollView.current?.getNativeScrollRef();
    if (!frame || !content.current || !used.current) return;
    const top = frameOf(content.current).y;
    const visible = frameOf(frame);
    const { y, height } = frameOf(used.current);
    if (y + height > visible.y + visible.height) scrollTo(y + height - top - visible.height);
    else if (y < visible.y) scrollTo(y - top);
  };
  const keepVisible = useStableCallback((view: View | null) => {
    used.current = view;
    showUsed();
  });
  const resize = () => {
    onResize();
    showUsed();
  };
  return (
    <ScrollView
      ref={scrollView}
      onLayout={showUsed}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={[styles.part, column.shrinkage < 1 && UNCLIPPED, style]}
    >
      <View ref={content} collapsable={false} onLayout={resize}>
        <Shrinkage value={column.shrinkage}>
          <Column value={column.context}>
            <KeepVisible value={keepVisible}>{children}</KeepVisible>
          </Column>
        </Shrinkage>
      </View>
    </ScrollView>
  );
};

const QuestionAreaStyles = createStyleSheet(() => ({
  area: { flex: 1, alignSelf: "center" },
  row: { width: "100%", flexDirection: "row" },
  half: { width: "50%" },
  whole: { width: "100%" },
  /** Lays out the parts as if they were next to the question. */
  below: { display: "contents" },
  part: { flexGrow: 0 },
  answer: { flexShrink: 0, maxHeight: "100%" },
  asked: { flexShrink: 1 },
  extra: { flexShrink: 1000 },
}));
