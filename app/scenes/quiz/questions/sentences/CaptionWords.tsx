import { View } from "react-native";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import {
  type CaptionPlaceholder,
  isGiven,
  isSlotRight,
} from "@/quiz/answers/sentences/CaptionPlaceholder";
import { WORD_BLOCK_HEIGHT, WordBlock } from "./WordBlock";

interface CaptionWordsProps {
  slots: readonly CaptionPlaceholder[];
  /** The index of the slot to fill next. */
  cursor: number;
  onSlotPress: (index: number) => void;
  isJudged: boolean;
  isBigger: boolean;
}

const ROW_GAP = { XS: 4, S_0: 10 };

/** A sentence on ruled lines, with gaps for the words that are still missing. */
export const CaptionWords = (props: CaptionWordsProps) => {
  const { slots, isBigger } = props;
  const styles = useStyles(CaptionWordsStyles);
  const rowGap = useBreakpointValue(ROW_GAP);
  const lineHeight = useBreakpointValue(WORD_BLOCK_HEIGHT) + rowGap;

  return (
    <View style={styles.area}>
      <View style={[styles.lines, { bottom: -rowGap }]}>
        {slots.map((_slot, line) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their number
            key={line}
            style={[styles.line, { top: (line + 1) * lineHeight - rowGap / 2 }]}
          />
        ))}
      </View>
      {/* The complete sentence keeps its space, so that nothing moves while it is filled in. */}
      <View aria-hidden style={[styles.words, styles.complete]}>
        {slots.map(({ writtenTitle }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the slots never change
          <WordBlock key={index} title={writtenTitle} isBigger={isBigger} />
        ))}
      </View>
      <View style={[styles.words, styles.shown]}>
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
  const styles = useStyles(CaptionWordsStyles);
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
  area: {
    flexDirection: "row",
    marginTop: 8,
    paddingBottom: 6,
  },
  words: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    alignContent: "flex-start",
    columnGap: 10,
    rowGap: ROW_GAP,
    width: "100%",
    flexShrink: 0,
  },
  complete: { opacity: 0, pointerEvents: "none" },
  /** Covers the complete sentence. The area is as high as the higher one of both. */
  shown: { marginLeft: "-100%" },
  lines: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden" },
  line: { position: "absolute", left: 0, right: 0, height: 1, backgroundColor: colors.barLine },
  gap: { width: { S_0: 50, L_744: 60, XXL_1024: 70 }, height: WORD_BLOCK_HEIGHT },
  cursor: {
    width: { S_0: 70, L_744: 80, XXL_1024: 90 },
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}));
