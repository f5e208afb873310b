import { Fragment, type ReactNode, useState } from "react";
import { Animated, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import {
  HALF_MARGIN,
  useIsLandscape,
  useIsLandscapePhone,
  useLetterBreakpoint,
} from "../frame/SideBySide";
import { draggingStyle } from "./dragging";
import { BANK_OFFSET, layOutWords, moveWord, type Place } from "./layOutWords";
import { useDraggableBlock } from "./useDraggableBlock";
import { WORD_BLOCK_HEIGHT, WordBlock, type WordBlockLook } from "./WordBlock";

interface MovableWordsBlocksProps {
  words: readonly string[];
  /** The answer, as indexes in `words`. */
  placed: readonly number[];
  onPlace: (placed: number[]) => void;
  /** Called when a word has been placed in the answer or put back into the bank. */
  onDrop: (word: number) => void;
  looks?: readonly (WordBlockLook | undefined)[];
  isBigger?: boolean;
  disabled?: boolean;
  /** Shown instead of the bank. */
  children?: ReactNode;
}

const LINE_HEIGHT = { S_0: 50, L_744: 66, XXL_1024: 74 };
/** For phones in landscape, so that four lines fit on the screen. */
const LOW_LINE_HEIGHT = 44;

/** A bank of words. Learners tap the words or drag them into the answer, and back. */
export const MovableWordsBlocks = (props: MovableWordsBlocksProps) => {
  const { words, placed, onPlace, onDrop, children } = props;
  const breakpoint = useLetterBreakpoint();
  const styles = useStyles(MovableWordsBlocksStyles, breakpoint);
  const isBankBeside = useIsLandscape();
  const usualLineHeight = useBreakpointValue(LINE_HEIGHT, breakpoint);
  const lineHeight = useIsLandscapePhone() ? LOW_LINE_HEIGHT : usualLineHeight;
  const blockHeight = useBreakpointValue(WORD_BLOCK_HEIGHT, breakpoint);
  const [fullWidth, setFullWidth] = useState(0);
  const width = isBankBeside ? Math.max((fullWidth - BANK_OFFSET) / 2, 0) : fullWidth;
  const [measured, setMeasured] = useState<number[]>(() => words.map(() => 0));
  const widths = measured.map((one) => Math.min(one, width));
  const isMeasured = !widths.includes(0);
  const room = { widths, width, lineHeight, isBankBeside };
  const { lines, homes, places, height } = layOutWords(placed, room);

  const measureWord = (word: number, found: number) =>
    setMeasured((old) =>
      old[word] === found ? old : old.map((one, index) => (index === word ? found : one)),
    );
  const toggle = (word: number) => {
    onPlace(placed.includes(word) ? placed.filter((one) => one !== word) : [...placed, word]);
    onDrop(word);
  };
  const move = (word: number, { x, y }: Place) => {
    const center = { x: x + (widths[word] ?? 0) / 2, y: y + blockHeight / 2 };
    const next = moveWord(placed, word, center, room);
    if (next.join() !== placed.join()) onPlace(next);
  };

  const answer = placed.map((word) => words[word]).join(" ");

  return (
    <View
      onLayout={({ nativeEvent }) => setFullWidth(nativeEvent.layout.width)}
      style={[
        styles.bank,
        isBankBeside && styles.row,
        !children && { height },
        !isMeasured && styles.unmeasured,
      ]}
    >
      <LiveRegion text={answer && `${_("Your answer")}: ${answer}`} />
      <View style={[{ height: lines * lineHeight }, isBankBeside && { width }]}>
        {Array.from({ length: lines }, (_, line) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their number
          <View key={line} style={[styles.line, { height: lineHeight }]} />
        ))}
      </View>
      {(children && <View style={isBankBeside && { width }}>{children}</View>) ||
        homes.map(({ x, y }, word) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the words never change
            key={word}
            style={[styles.home, { left: x, top: y, width: widths[word], height: blockHeight }]}
          />
        ))}
      {/* Remounts the blocks after measuring, so that they start in their places without an
          animation. */}
      <Fragment key={String(isMeasured)}>
        {words.map((title, word) => (
          <MovableBlock
            // biome-ignore lint/suspicious/noArrayIndexKey: the words never change
            key={word}
            title={title}
            place={places[word] ?? { x: 0, y: 0 }}
            maxWidth={width}
            look={props.looks?.[word]}
            isPlaced={placed.includes(word)}
            isBigger={props.isBigger}
            disabled={props.disabled}
            onMeasure={(found) => measureWord(word, found)}
            onPress={() => toggle(word)}
            onMove={(place) => move(word, place)}
            onDrop={() => onDrop(word)}
          />
        ))}
      </Fragment>
    </View>
  );
};

interface MovableBlockProps {
  title: string;
  place: Place;
  maxWidth: number;
  look?: WordBlockLook;
  isPlaced: boolean;
  isBigger?: boolean;
  disabled?: boolean;
  onMeasure: (width: number) => void;
  onPress: () => void;
  onMove: (place: Place) => void;
  onDrop: () => void;
}

const MovableBlock = (props: MovableBlockProps) => {
  const { title, look, isBigger, disabled, maxWidth, onMeasure } = props;
  const { panHandlers, press, position, isDragged } = useDraggableBlock(props);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onMeasure(nativeEvent.layout.width);
  return (
    <Animated.View
      {...(disabled ? {} : panHandlers)}
      onLayout={measure}
      style={[
        blockStyles.block,
        draggingStyle,
        isDragged && blockStyles.dragged,
        maxWidth > 0 && { maxWidth },
        { transform: position.getTranslateTransform() },
      ]}
    >
      <WordBlock
        title={title}
        look={look}
        isPlaced={props.isPlaced}
        isBigger={isBigger}
        onPress={disabled ? undefined : press}
      />
    </Animated.View>
  );
};

const blockStyles = StyleSheet.create({
  block: { position: "absolute", left: 0, top: 0 },
  dragged: { zIndex: 1 },
});

const MovableWordsBlocksStyles = createStyleSheet(({ colors }) => ({
  bank: { marginTop: 8, marginHorizontal: { S_0: 16, L_744: 40, XXL_1024: 80 } },
  row: { flexDirection: "row", gap: BANK_OFFSET, marginTop: 0, marginHorizontal: HALF_MARGIN },
  unmeasured: { opacity: 0 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.barLine },
  home: { position: "absolute", borderRadius: 8, backgroundColor: colors.darkGray },
}));
