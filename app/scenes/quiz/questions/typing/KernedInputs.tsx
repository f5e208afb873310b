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
  /** To be written after it. */
  isAnswerShown?: boolean;
}

interface Caret {
  place: number;
  /** What the field has to mark; otherwise its own caret stands there already. */
  marked?: [start: number, end: number];
}

/**
 * The learner types letter by letter. One unseen text field takes all letters and the area shows
 * them: so input methods, pasting and a held backspace do what they do everywhere. In the field a
 * blank stands for a place that is still open.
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
  // After a hint.
  useLayoutEffect(() => {
    if (text === ownText.current) return;
    ownText.current = text;
    moveTo(openPlace);
  });

  /** The next key replaces the pressed letter. */
  const pressLetter = (index: number) => {
    // A phone shows no keyboard again for a field that has kept the focus.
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
  // What is wholly transparent isn't there for the screen readers of phones.
  field: {
    position: "absolute",
    inset: 0,
    color: "transparent",
    outlineWidth: 0,
    outlineStyle: "solid",
    opacity: 0.01,
  },
}));
