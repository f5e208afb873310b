import {
  Fragment,
  type ReactNode,
  type Ref,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { Animated, StyleSheet, View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { SIDE_MARGIN, useIsLandscape } from "../frame/columns";
import { Column, FitAgain, heightOf } from "../frame/fitting";
import { Uncovered } from "../frame/Uncovered";
import { draggingStyle } from "./dragging";
import { BANK_OFFSET, layOutWords, moveWord, type Place } from "./layOutWords";
import { useDraggableBlock } from "./useDraggableBlock";
import { WORD_BLOCK_HEIGHT, WordBlock, type WordBlockLook } from "./WordBlock";

interface MovableWordsBlocksProps {
  /** What the learner is asked. Shown above the answer. */
  asked: ReactNode;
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
  solution?: ReactNode;
}

const LINE_HEIGHT = { XS: 40, S_0: 50, L_744: 66, XXL_1024: 74 };

/** A bank of words. Learners tap the words or drag them into the answer, and back. */
export const MovableWordsBlocks = (props: MovableWordsBlocksProps) => {
  const { words, placed, onPlace, onDrop, asked, solution } = props;
  const styles = useStyles(MovableWordsBlocksStyles);
  const isBankBeside = useIsLandscape();
  const lineHeight = useBreakpointValue(LINE_HEIGHT);
  const blockHeight = useBreakpointValue(WORD_BLOCK_HEIGHT);
  const blockMargin = (lineHeight - blockHeight) / 2;
  const area = useRef<View>(null);
  const question = useRef<View>(null);
  const blocks = useRef<(View | null)[]>([]);
  const { isMeasuring } = useContext(Column);
  const fitAgain = useContext(FitAgain);
  const [measured, setMeasured] = useState({ fullWidth: 0, top: 0, widths: words.map(() => 0) });
  const { fullWidth, top } = measured;
  const width = isBankBeside ? Math.max((fullWidth - BANK_OFFSET) / 2, 0) : fullWidth;
  const widths = measured.widths.map((one) => Math.min(one, width));
  const isMeasured = !widths.includes(0);
  const room = { widths, width, lineHeight, top, isBankBeside };
  const { lines, homes, places, height } = layOutWords(placed, room);

  const measure = () => {
    const widthOf = (view: View | null | undefined) => (view ? frameOf(view).width : 0);
    const found = {
      fullWidth: widthOf(area.current),
      top: heightOf(question),
      widths: words.map((_word, index) => widthOf(blocks.current[index])),
    };
    isMeasuring.current = JSON.stringify(found) !== JSON.stringify(measured);
    if (isMeasuring.current) setMeasured(found);
    else fitAgain();
  };
  // Measures before anything is painted.
  useLayoutEffect(measure);

  const toggle = (word: number) => {
    onPlace(placed.includes(word) ? placed.filter((one) => one !== word) : [...placed, word]);
    onDrop(word);
  };
  const move = (word: number, { x, y }: Place) => {
    const center = { x: x + (widths[word] ?? 0) / 2, y: y + lineHeight / 2 };
    const next = moveWord(placed, word, center, room);
    if (next.join() !== placed.join()) onPlace(next);
  };

  const answer = placed.map((word) => words[word]).join(" ");

  return (
    <View
      ref={area}
      onLayout={measure}
      style={[
        styles.area,
        isBankBeside && styles.row,
        isMeasured ? !solution && { height } : styles.unmeasured,
      ]}
    >
      <LiveRegion text={answer && `${_("Your answer")}: ${answer}`} />
      <Uncovered isSolution style={isBankBeside && { width }}>
        <View ref={question} collapsable={false}>
          {asked}
        </View>
        {Array.from({ length: isMeasured ? lines : 0 }, (_, line) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their number
          <View key={line} style={[styles.line, { height: lineHeight }]} />
        ))}
      </Uncovered>
      {(solution && <View style={isBankBeside && { width }}>{solution}</View>) ||
        homes.map(({ x, y }, word) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the words never change
            key={word}
            style={[
              styles.home,
              { left: x, top: y + blockMargin, width: widths[word], height: blockHeight },
            ]}
          />
        ))}
      {/* Remounts the blocks after measuring, so that they start in their places without an
          animation. */}
      <Fragment key={`${isMeasured} ${lineHeight} ${top}`}>
        {words.map((title, word) => (
          <MovableBlock
            // biome-ignore lint/suspicious/noArrayIndexKey: the words never change
            key={word}
            title={title}
            place={places[word] ?? { x: 0, y: 0 }}
            margin={blockMargin}
            maxWidth={width}
            look={props.looks?.[word]}
            isPlaced={placed.includes(word)}
            isBigger={props.isBigger}
            disabled={props.disabled}
            ref={(view) => {
              blocks.current[word] = view;
            }}
            onLayout={measure}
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
  ref: Ref<View>;
  title: string;
  place: Place;
  /** The distance of the block from the top of its line. */
  margin: number;
  maxWidth: number;
  look?: WordBlockLook;
  isPlaced: boolean;
  isBigger?: boolean;
  disabled?: boolean;
  onLayout: () => void;
  onPress: () => void;
  onMove: (place: Place) => void;
  onDrop: () => void;
}

const MovableBlock = (props: MovableBlockProps) => {
  const { title, look, isBigger, disabled, maxWidth } = props;
  const { panHandlers, press, position, isDragged } = useDraggableBlock(props);
  return (
    <Animated.View
      {...(disabled ? {} : panHandlers)}
      ref={props.ref}
      onLayout={props.onLayout}
      style={[
        blockStyles.block,
        { top: props.margin },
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
  block: { position: "absolute", left: 0 },
  dragged: { zIndex: 1 },
});

const MovableWordsBlocksStyles = createStyleSheet(({ colors }) => ({
  area: { marginHorizontal: SIDE_MARGIN },
  row: { flexDirection: "row", gap: BANK_OFFSET },
  unmeasured: { opacity: 0 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.barLine },
  home: { position: "absolute", borderRadius: 8, backgroundColor: colors.darkGray },
}));
