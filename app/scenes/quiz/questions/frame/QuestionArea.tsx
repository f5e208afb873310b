import { type ReactNode, type RefObject, useLayoutEffect, useReducer, useRef } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, Shrinkage, useStyles } from "@/core/ui/theme";
import { contentHeight, type MeasurableScrollView } from "@/scenes/shared/fitting/measuring";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { useColumnWidth, useIsLandscape } from "./columns";
import { FloatingBadge } from "./FloatingBadge";
import { Column, useColumn } from "./fitting";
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
 * Measures after each render and before anything is painted, so that learners only see the result.
 */
export const QuestionArea = (props: QuestionAreaProps) => {
  const { asked, children, extra, showBadge, earnPoints } = props;
  const styles = useStyles(QuestionAreaStyles);
  const isLandscape = useIsLandscape();
  const columnWidth = useColumnWidth();
  const area = useRef<View>(null);
  const question = useRef<MeasurableScrollView>(null);
  const answer = useRef<MeasurableScrollView>(null);
  const extras = useRef<MeasurableScrollView>(null);
  const [, fitAgain] = useReducer((count: number) => count + 1, 0);
  const questionColumn = useColumn(fitAgain);
  const sideColumn = useColumn(fitAgain);
  const answerColumn = isLandscape ? sideColumn : questionColumn;

  useLayoutEffect(() => {
    if (!area.current) return;
    const room = frameOf(area.current);
    const answerHeight = contentHeight(answer) + contentHeight(extras);
    questionColumn.fit(contentHeight(question) + (isLandscape ? 0 : answerHeight), room);
    sideColumn.fit(isLandscape ? answerHeight : 0, room);
  });

  return (
    <View
      ref={area}
      collapsable={false}
      onLayout={fitAgain}
      style={[
        styles.area,
        isLandscape ? styles.wide : { width: columnWidth },
        isLandscape && !!asked && { paddingLeft: columnWidth },
      ]}
    >
      {asked && (
        <Part
          scrollView={question}
          column={questionColumn}
          style={[{ width: columnWidth }, isLandscape && styles.left]}
        >
          {asked}
        </Part>
      )}
      {children && (
        <Part scrollView={answer} column={answerColumn} style={styles.answer}>
          {children}
        </Part>
      )}
      {extra && (
        <Part scrollView={extras} column={answerColumn} style={styles.extra}>
          {extra}
        </Part>
      )}
      {showBadge && <FloatingBadge area={area} points={earnPoints} />}
    </View>
  );
};

/** For tooltips, which extend beyond their part. `ViewStyle` lacks the properties for browsers. */
const UNCLIPPED = { overflow: "visible", overflowX: "visible", overflowY: "visible" } as ViewStyle;

interface PartProps {
  scrollView: RefObject<MeasurableScrollView | null>;
  column: ReturnType<typeof useColumn>;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A part that scrolls by itself, so that the others stay visible. */
const Part = ({ scrollView, column, style, children }: PartProps) => {
  const { context, shrinkage } = column;
  const { fitAgain } = context;
  const styles = useStyles(QuestionAreaStyles);
  const used = useRef<View>(null);
  const keepVisible = useStableCallback((view: View | null) => {
    used.current = view;
    fitAgain();
  });

  // Scrolls as little as possible to show the element that the learner is using.
  useLayoutEffect(() => {
    const frame = scrollView.current?.getNativeScrollRef();
    const content = scrollView.current?.getInnerViewRef();
    if (!frame || !content || !used.current) return;
    const { y: top } = frameOf(content);
    const visible = frameOf(frame);
    const { y, height } = frameOf(used.current);
    const offset = Math.max(Math.min(visible.y, y), y + height - visible.height);
    if (offset !== visible.y) scrollView.current?.scrollTo({ y: offset - top, animated: false });
  });
  return (
    <ScrollView
      ref={scrollView}
      onContentSizeChange={fitAgain}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={[styles.part, shrinkage < 1 && UNCLIPPED, style]}
    >
      <Shrinkage value={shrinkage}>
        <Column value={context}>
          <KeepVisible value={keepVisible}>{children}</KeepVisible>
        </Column>
      </Shrinkage>
    </ScrollView>
  );
};

const QuestionAreaStyles = createStyleSheet(() => ({
  area: { flex: 1, alignSelf: "center" },
  wide: { width: "100%" },
  /** In landscape, the padding of the area keeps the answer out of this half. */
  left: { position: "absolute", top: 0, bottom: 0, left: 0 },
  part: { flexGrow: 0, flexShrink: 1 },
  answer: { flexShrink: 0, maxHeight: "100%" },
  extra: { flexShrink: 1000 },
}));
