import { useState } from "react";
import { View } from "react-native";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import {
  type CaptionPlaceholder,
  isGiven,
  isSlotRight,
} from "@/quiz/answers/sentences/CaptionPlaceholder";
import {
  HALF_MARGIN,
  useIsLandscape,
  useIsLandscapePhone,
  useLetterBreakpoint,
} from "../frame/SideBySide";
import { WORD_BLOCK_HEIGHT, WordBlock } from "./WordBlock";

interface CaptionWordsProps {
  slots: readonly CaptionPlaceholder[];
  /** The index of the slot to fill next. */
  cursor: number;
  onSlotPress: (index: number) => void;
  isJudged: boolean;
  isBigger: boolean;
}

const GAP = 10;
const LOW_GAP = 4;

/** A sentence on ruled lines, with gaps for the words that are still missing. */
export const CaptionWords = (props: CaptionWordsProps) => {
  const { slots, isBigger } = props;
  const breakpoint = useLetterBreakpoint();
  const styles = useStyles(CaptionWordsStyles, breakpoint);
  const rowGap = useIsLandscapePhone() ? LOW_GAP : GAP;
  const lineHeight = useBreakpointValue(WORD_BLOCK_HEIGHT, breakpoint) + rowGap;
  const [fullHeight, setFullHeight] = useState(0);
  const [height, setHeight] = useState(0);

  return (
    <View style={[styles.area, useIsLandscape() && styles.half]}>
      {/* Measures the complete sentence, so that nothing below moves while it is filled in. */}
      <View
        aria-hidden
        onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}
        style={[styles.words, styles.measured, { rowGap }]}
      >
        {slots.map(({ writtenTitle }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the slots never change
          <WordBlock key={index} title={writtenTitle} isBigger={isBigger} />
        ))}
      </View>
      {Array.from({ length: Math.round((height + rowGap) / lineHeight) }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their number
        <View key={line} style={[styles.line, { top: (line + 1) * lineHeight - rowGap / 2 }]} />
      ))}
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.words, { minHeight: fullHeight, rowGap }]}
      >
        {slots.map((slot, index) => (
          <Slot
            // biome-ignore lint/suspicious/noArrayIndexKey: the slots never change
            key={index}
            slot={slot}
            isCurrent={index === props.cursor}
            isJudged={props.isJudged}
            isBigger={isBigger}
            onPress={() => props.onSlotPress(index)}
          />
        ))}
      </View>
    </View>
  );
};

interface SlotProps {
  slot: CaptionPlaceholder;
  isCurrent: boolean;
  isJudged: boolean;
  isBigger: boolean;
  onPress: () => void;
}

const Slot = ({ slot, isCurrent, isJudged, isBigger, onPress }: SlotProps) => {
  const styles = useStyles(CaptionWordsStyles, useLetterBreakpoint());
  const { placed, writtenTitle } = slot;
  if (isGiven(slot)) return <WordBlock title={writtenTitle} look="given" isBigger={isBigger} />;
  if (!placed) return <View style={[styles.gap, isCurrent && styles.cursor]} />;
  if (isJudged) {
    const isRight = isSlotRight(slot);
    return (
      <WordBlock
        title={isRight ? writtenTitle : placed.title}
        look={isRight ? "right" : "wrong"}
        isBigger={isBigger}
      />
    );
  }
  return (
    <WordBlock
      title={placed.title}
      look={isCurrent ? "selected" : undefined}
      isBigger={isBigger}
      onPress={onPress}
    />
  );
};

const CaptionWordsStyles = createStyleSheet(({ colors }) => ({
  area: { marginTop: 8, marginHorizontal: { S_0: 16, L_744: 40, XXL_1024: 80 } },
  half: { marginTop: 0, marginHorizontal: HALF_MARGIN },
  words: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    alignContent: "flex-start",
    gap: GAP,
  },
  measured: { position: "absolute", top: 0, left: 0, right: 0, opacity: 0, pointerEvents: "none" },
  line: { position: "absolute", left: 0, right: 0, height: 1, backgroundColor: colors.barLine },
  gap: { width: { S_0: 50, L_744: 60, XXL_1024: 70 }, height: WORD_BLOCK_HEIGHT },
  cursor: {
    width: { S_0: 70, L_744: 80, XXL_1024: 90 },
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}));
