import { memo } from "react";
import { Pressable, Text, View } from "react-native";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { LARGEST_TEXT_SCALE } from "@/core/ui/text/largestTextScale";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { useKeepVisible } from "../frame/QuestionFrame";
import { Cursor } from "./Cursor";
import { TILE_WIDTH, useLetterGrid } from "./useLetterGrid";

interface LetterAreaProps {
  answer: LetterTiles;
  text: string;
  /** The result for each letter. Undefined until the answer is checked. */
  verdicts?: readonly QuizAnswerType[];
  /** The index of the next letter to enter. */
  cursor?: number;
  /** Shows the right letters in places that are still empty. */
  isAnswerShown?: boolean;
  onLetterPress?: (index: number) => void;
}

/** Shows rows of tiles, one for each character of the answer, with the learner's letters. */
export const LetterArea = (props: LetterAreaProps) => {
  const { answer, verdicts, cursor, isAnswerShown, onLetterPress } = props;
  const styles = useStyles(LetterAreaStyles);
  const { width, gap } = useLetterGrid(answer);
  const letters = [...props.text.normalize("NFC")];

  return (
    <View {...inLearntLanguage()} style={[styles.area, { width, gap }]}>
      {answer.tiles.map(({ character, letterIndex }, place) =>
        letterIndex === undefined ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the places never change
          <View key={place} style={styles.tile}>
            <Text maxFontSizeMultiplier={LARGEST_TEXT_SCALE} style={styles.given}>
              {character}
            </Text>
          </View>
        ) : (
          <LetterTile
            // biome-ignore lint/suspicious/noArrayIndexKey: the places never change
            key={place}
            index={letterIndex}
            letter={letters[letterIndex]?.trim()}
            placeholder={isAnswerShown ? character : undefined}
            verdict={verdicts?.[letterIndex]}
            hasCursor={letterIndex === cursor}
            onPress={onLetterPress}
          />
        ),
      )}
    </View>
  );
};

interface LetterTileProps {
  index: number;
  letter?: string;
  placeholder?: string;
  verdict?: QuizAnswerType;
  hasCursor: boolean;
  onPress?: (index: number) => void;
}

const LetterTile = memo((props: LetterTileProps) => {
  const { index, letter, placeholder, verdict, hasCursor, onPress } = props;
  const styles = useStyles(LetterAreaStyles);
  const look = verdict && VERDICT_LOOKS[verdict];
  const keepVisible = useKeepVisible();
  return (
    <Pressable
      // If tiles can't be pressed, there is a keyboard below, which has to stay visible instead.
      ref={hasCursor && onPress ? keepVisible : undefined}
      accessible={false}
      tabIndex={-1}
      disabled={!onPress}
      onPress={() => onPress?.(index)}
      style={[styles.tile, styles.place, hasCursor && styles.current, look && styles[look]]}
    >
      {letter || placeholder ? (
        <Text
          maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
          style={[
            letter ? styles.letter : styles.given,
            look && styles.judged,
            look === "wrong" && styles.crossedOut,
          ]}
        >
          {letter || placeholder}
        </Text>
      ) : (
        hasCursor && <Cursor />
      )}
    </Pressable>
  );
});

const VERDICT_LOOKS: Partial<Record<QuizAnswerType, "right" | "almostRight" | "wrong">> = {
  [QuizAnswerType.CORRECT]: "right",
  [QuizAnswerType.PARTIALLY_CORRECT]: "almostRight",
  [QuizAnswerType.INCORRECT]: "wrong",
};

const LetterAreaStyles = createStyleSheet(({ colors, fonts }) => ({
  area: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", alignSelf: "center" },
  tile: {
    width: TILE_WIDTH,
    height: { XS: 32, S_0: 44, L_744: 56, XXL_1024: 68 },
    alignItems: "center",
    justifyContent: "center",
  },
  given: { color: colors.textSecondary, fontSize: fonts.size.xl },
  place: { borderBottomWidth: 2, borderBottomColor: colors.gray50 },
  current: { borderBottomColor: colors.primary },
  letter: { color: colors.text, fontSize: fonts.size.xl, fontWeight: fonts.weight.semiBold },
  judged: { color: "#fff" },
  crossedOut: { textDecorationLine: "line-through" },
  right: { borderBottomColor: colors.success, backgroundColor: colors.success },
  almostRight: { borderBottomColor: colors.warning, backgroundColor: colors.warning },
  wrong: { borderBottomColor: colors.error, backgroundColor: colors.error },
}));
