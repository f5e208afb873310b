import { Fragment, type ReactNode, type Ref, useLayoutEffect, useRef, useState } from "react";
import { Animated, View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { SIDE_MARGIN, useIsLandscape } from "../frame/columns";
import { Essential } from "../frame/Essential";
import { draggingStyle } from "./dragging";
import { BANK_OFFSET, layOutWords, moveWord, type Place } from "./layOutWords";
import { type DraggableBlockProps, useDraggableBlock } from "./useDraggableBlock";
import { WORD_BLOCK_HEIGHT, WordBlock, type WordBlockLook, type WordBlockProps } from "./WordBlock";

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
  solution?: ReactNode;
  /** What the learner is asked. Shown above the answer. */
  children: ReactNode;
}

const LINE_HEIGHT = { XS: 40, S_0: 50, L_744: 66, XXL_1024: 74 };
/** Centers the blocks in their lines. */
const BLOCK_MARGIN = { XS: 3, S_0: 5 };

const UNMEASURED = { lineHeight: 0, width: 0, top: 0, widths: [] as number[] };

/** A bank of words. Learners tap the words or drag them into the answer, and back. */
export const MovableWordsBlocks = (props: MovableWordsBlocksProps) => {
  const { words, placed, onPlace, onDrop, solution } = props;
  const styles = useStyles(MovableWordsBlocksStyles);
  const isBankBeside = useIsLandscape();
  const lineHeight = useBreakpointValue(LINE_HEIGHT);
  const question = useRef<View>(null);
  const blocks = useRef<(View | null)[]>([]);
  const [measured, setMeasured] = useState(UNMEASURED);
  const { width, top } = measured;
  const widths = measured.widths.map((one) => Math.min(one, width));
  const isMeasured = measured.lineHeight === lineHeight;
  const room = { widths, width, lineHeight, top, isBankBeside };
  const { lines, homes, places, height } = layOutWords(placed, room);

  const measure = () => {
    if (!question.current) return;
    const { width, height: top } = frameOf(question.current);
    const widths = blocks.current.map((block) => (block ? frameOf(block).width : 0));
    const found = { lineHeight, width, top, widths };
    if (JSON.stringify(found) !== JSON.stringify(measured)) setMeasured(found);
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
      style={[
        styles.area,
        isBankBeside && styles.row,
        isMeasured ? !solution && { height } : styles.unmeasured,
      ]}
    >
      <LiveRegion text={answer && `${_("Your answer")}: ${answer}`} />
      <Essential isSolution style={isBankBeside && styles.left}>
        <View ref={question} collapsable={false} onLayout={measure}>
          {props.children}
        </View>
        {Array.from({ length: isMeasured ? lines : 0 }, (_, line) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their number
          <View key={line} style={[styles.line, { height: lineHeight }]} />
        ))}
      </Essential>
      {(solution && <View style={isBankBeside && styles.right}>{solution}</View>) ||
        homes.map(({ x, y }, word) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the words never change
            key={word}
            style={[styles.home, { left: x, top: y, width: widths[word] }]}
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
            ref={(view) => {
              blocks.current[word] = view;
            }}
            onPress={() => toggle(word)}
            onMove={(place) => move(word, place)}
            onDrop={() => onDrop(word)}
          />
        ))}
      </Fragment>
    </View>
  );
};

interface MovableBlockProps extends DraggableBlockProps, Omit<WordBlockProps, "onPress"> {
  ref: Ref<View>;
  maxWidth: number;
  disabled?: boolean;
}

const MovableBlock = (props: MovableBlockProps) => {
  const { title, look, isBigger, disabled, maxWidth } = props;
  const styles = useStyles(MovableWordsBlocksStyles);
  const { panHandlers, press, position, isDragged } = useDraggableBlock(props);
  return (
    <Animated.View
      {...(disabled ? {} : panHandlers)}
      ref={props.ref}
      style={[
        styles.block,
        draggingStyle,
        isDragged && styles.dragged,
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

const MovableWordsBlocksStyles = createStyleSheet(({ colors }) => ({
  area: { marginHorizontal: SIDE_MARGIN },
  row: { flexDirection: "row" },
  left: { width: "50%", paddingRight: BANK_OFFSET / 2 },
  right: { width: "50%", paddingLeft: BANK_OFFSET / 2 },
  unmeasured: { opacity: 0 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.barLine },
  block: { position: "absolute", left: 0, top: BLOCK_MARGIN },
  dragged: { zIndex: 1 },
  home: {
    position: "absolute",
    height: WORD_BLOCK_HEIGHT,
    marginTop: BLOCK_MARGIN,
    borderRadius: 8,
    backgroundColor: colors.darkGray,
  },
}));
