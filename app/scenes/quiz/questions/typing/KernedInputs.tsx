import { useLayoutEffect, useRef, useState } from "react";
import { Keyboard, Platform, TextInput, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useSubmitAnswer } from "../frame/QuestionFrame";
import { LetterArea } from "./LetterArea";
import type { LetterFieldProps } from "./LetterFieldProps";
import { selectText } from "./selectText";
import { TYPING_PROPS } from "./TYPING_PROPS";
import { useFieldForKeys } from "./useFieldForKeys";

interface KernedInputsProps extends LetterFieldProps {
  /** Shows the letters of the answer as placeholders, so that the learner can copy them. */
  isAnswerShown?: boolean;
}

interface Caret {
  place: number;
  /** The range to select in the text field. Not set if the field has already moved its caret. */
  marked?: [start: number, end: number];
}

/**
 * The learner types the answer letter by letter. An invisible text field receives the input, and
 * `LetterArea` shows it. So input methods, pasting and holding down backspace work as usual. In the
 * text field, a space stands for a missing letter.
 */
export const KernedInputs = (props: KernedInputsProps) => {
  const { answer, text, verdicts, disabled, onChange } = props;
  const styles = useStyles(KernedInputsStyles);
  const openPlace = answer.findOpenPlace(text);
  const field = useFieldForKeys(openPlace);
  const [isFocused, setIsFocused] = useState(false);
  const [selection, setSelection] = useState({ start: openPlace, end: openPlace });
  const [caret, setCaret] = useState<Caret>({ place: openPlace, marked: [openPlace, openPlace] });
  const ownText = useRef(text);
  const shown = text.padEnd(caret.place);

  const moveTo = (start: number, end = start) => {
    setSelection({ start, end });
    setCaret({ place: start, marked: [start, end] });
  };
  const change = (typed: string) => {
    const next = answer.edit(shown, typed, selection.end);
    ownText.current = next.text.trimEnd();
    const isAsTyped = ownText.current.padEnd(next.caret) === typed;
    if (isAsTyped) setCaret({ place: next.caret });
    else moveTo(next.caret);
    onChange(ownText.current);
  };
  useLayoutEffect(() => {
    if (caret.marked) selectText(field.current, ...caret.marked);
  }, [caret, field]);
  // Updates the caret if the text was changed from outside, by a hint.
  useLayoutEffect(() => {
    if (text === ownText.current) return;
    ownText.current = text;
    moveTo(openPlace);
  });

  /** Selects the pressed letter, so that the next key replaces it. */
  const pressLetter = (index: number) => {
    // Phones only show the keyboard again if the field has lost the focus.
    if (Platform.OS !== "web" && !Keyboard.isVisible()) field.current?.blur();
    field.current?.focus();
    moveTo(index, index < text.length ? index + 1 : index);
  };

  return (
    <View>
      <TextInput
        {...TYPING_PROPS}
        ref={field}
        aria-label={_("Your answer")}
        autoFocus
        caretHidden
        editable={!disabled}
        value={shown}
        onChangeText={change}
        onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={useSubmitAnswer()}
        style={styles.field}
      />
      <View aria-hidden>
        <LetterArea
          answer={answer}
          text={text}
          verdicts={verdicts}
          isAnswerShown={props.isAnswerShown}
          cursor={
            isFocused && !disabled ? Math.min(selection.start, answer.getCount() - 1) : undefined
          }
          onLetterPress={disabled ? undefined : pressLetter}
        />
      </View>
    </View>
  );
};

const KernedInputsStyles = createStyleSheet(() => ({
  // Almost invisible: on phones, screen readers ignore elements that are completely transparent.
  field: {
    position: "absolute",
    inset: 0,
    color: "transparent",
    outlineWidth: 0,
    outlineStyle: "solid",
    opacity: 0.01,
  },
}));
