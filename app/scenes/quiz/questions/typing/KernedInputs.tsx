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

/**
 * The learner types letter by letter. One unseen text field takes all letters and the area shows
 * them: so input methods, pasting and a held backspace do what they do everywhere.
 */
export const KernedInputs = (props: LetterFieldProps) => {
  const { answer, text, verdicts, disabled, onChange } = props;
  const styles = useStyles(KernedInputsStyles);
  const field = useFieldForKeys(text);
  const [isFocused, setIsFocused] = useState(false);
  const [caret, setCaret] = useState(text.length);
  const caretToRestore = useRef<number>(undefined);

  const change = (typed: string) => {
    const accepted = answer.accept(text, typed, caret);
    // A text that is corrected sends the caret to its end.
    if (accepted !== typed)
      caretToRestore.current = Math.min(caret + typed.length - text.length, answer.getCount());
    onChange(accepted);
  };
  useLayoutEffect(() => {
    if (caretToRestore.current === undefined) return;
    selectText(field.current, caretToRestore.current);
    caretToRestore.current = undefined;
  });

  /** The next key replaces the pressed letter. */
  const pressLetter = (index: number) => {
    // A phone shows no keyboard again for a field that has kept the focus.
    if (Platform.OS !== "web" && !Keyboard.isVisible()) field.current?.blur();
    field.current?.focus();
    selectText(field.current, Math.min(index, text.length), Math.min(index + 1, text.length));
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
        value={text}
        onChangeText={change}
        onSelectionChange={({ nativeEvent }) => setCaret(nativeEvent.selection.start)}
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
          cursor={isFocused && !disabled ? caret : undefined}
          onLetterPress={disabled ? undefined : pressLetter}
        />
      </View>
    </View>
  );
};

const KernedInputsStyles = createStyleSheet(() => ({
  // What is wholly transparent isn't there for the screen readers of phones.
  field: { position: "absolute", inset: 0, opacity: 0.01 },
}));
