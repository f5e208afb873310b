import { memo } from "react";
import { Pressable, Text, View } from "react-native";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { QVSvgBackspace } from "@/core/ui/icons/QVSvgBackspace";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { LARGEST_TEXT_SCALE } from "@/core/ui/text/largestTextScale";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useColumnWidth } from "../frame/columns";

interface QuizKeyboardProps {
  characters: readonly string[];
  /** For Chinese characters and the like, which are shown larger than letters. */
  isUseBiggerFontSize?: boolean;
  onKeyPress: (character: string) => void;
  onBackspace: () => void;
}

const KEYS_PER_LINE = 5;
const EDGES = 16;

/** A keyboard with the given letters and a key to delete. */
export const QuizKeyboard = memo((props: QuizKeyboardProps) => {
  const { characters, isUseBiggerFontSize, onKeyPress, onBackspace } = props;
  const styles = useStyles(QuizKeyboardStyles);
  const lineCount = Math.ceil(characters.length / KEYS_PER_LINE);
  const most = useBreakpointValue({ XS: Math.min(lineCount, 2), S_0: lineCount });
  const buttonsPerLine = Math.max(KEYS_PER_LINE, Math.ceil(characters.length / most));
  const [firstLine = [], ...otherLines] = ArrayHelper.splitArrayToChunks(
    characters,
    buttonsPerLine,
  );
  // The keys shrink if a row doesn't fit into this width.
  const lineStyle = [styles.line, { maxWidth: useColumnWidth() - EDGES }];
  const keyStyle = [styles.key, isUseBiggerFontSize && styles.biggerKey];

  const press = (action: () => void) => () => {
    HapticAction.go(HapticType.KEYBOARD);
    action();
  };
  const keysOf = (line: readonly string[]) =>
    line.map((character) => (
      <Pressable
        key={character}
        {...inLearntLanguage()}
        role="button"
        hitSlop={5}
        onPress={press(() => onKeyPress(character))}
        style={({ pressed }) => [keyStyle, pressed && styles.pressed]}
      >
        <Text
          maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
          style={[styles.character, isUseBiggerFontSize && styles.biggerCharacter]}
        >
          {character}
        </Text>
      </Pressable>
    ));

  return (
    <View style={styles.keyboard}>
      <View style={lineStyle}>
        {keysOf(firstLine)}
        <Pressable
          role="button"
          aria-label={_("Delete letter")}
          hitSlop={5}
          onPress={press(onBackspace)}
          style={({ pressed }) => [keyStyle, styles.backspace, pressed && styles.pressedBackspace]}
        >
          <QVSvgBackspace color="#fff" style={styles.icon} />
        </Pressable>
      </View>
      {otherLines.map((line) => (
        <View key={line.join("")} style={lineStyle}>
          {keysOf(line)}
        </View>
      ))}
    </View>
  );
});

const QuizKeyboardStyles = createStyleSheet(({ colors, fonts }) => ({
  keyboard: { alignItems: "center", gap: { XS: 6, S_0: 10, L_744: 16, XXL_1024: 24 } },
  line: { flexDirection: "row", gap: { XS: 6, S_0: 10, L_744: 16, XXL_1024: 24 } },
  key: {
    width: { S_0: 40, L_744: 48, XXL_1024: 64 },
    flexShrink: 1,
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: colors.gray50,
    borderRadius: 8,
    backgroundColor: colors.background,
  },
  biggerKey: { width: { S_0: 48, L_744: 58, XXL_1024: 76 } },
  pressed: { backgroundColor: colors.progressBackground },
  character: { color: colors.text, fontSize: fonts.size.xl, fontWeight: fonts.weight.semiBold },
  biggerCharacter: { fontSize: fonts.size.ds },
  backspace: { borderWidth: 0, backgroundColor: colors.primary },
  pressedBackspace: { backgroundColor: colors.primaryDarken },
  icon: { width: 24, height: 24 },
}));
