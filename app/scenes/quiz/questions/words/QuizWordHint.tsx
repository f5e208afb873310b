import { memo, useState } from "react";
import { Text } from "react-native";
import { StringHelper } from "@/core/helpers/StringHelper";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { _ } from "@/i18n/_";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { AnswerHint } from "../frame/AnswerHint";
import { Essential } from "../frame/Essential";

interface QuizWordHintProps {
  event: QuizEventType;
  /** Reveals the next letter of the answer. If it isn't set, the meaning is the only hint. */
  onAdditionalHintPress?: () => void;
  additionalHintDisabled?: boolean;
}

/**
 * Shows the meaning of the word. Further hints show its letters in random order, and then reveal
 * the answer letter by letter.
 */
export const QuizWordHint = memo((props: QuizWordHintProps) => {
  const { event, onAdditionalHintPress, additionalHintDisabled } = props;
  const styles = useStyles(QuizWordHintStyles);
  const [letters, setLetters] = useState<string>();
  const { definition, answer } = event;
  if (!definition) return null;

  const info = new TitlePreparator().getDefinitionInfo(definition);
  const showMore = () => {
    if (letters === undefined)
      setLetters(StringHelper.shuffle(StringHelper.prepareFormattedString(answer)));
    else onAdditionalHintPress?.();
  };

  return (
    <Essential style={styles.hint}>
      <Text style={styles.text}>
        {_("Hint:")} {!!info && <Text style={styles.info}>{info} </Text>}
        {definition.translation}
      </Text>
      {letters !== undefined && (
        <Text style={styles.text}>
          {_("Hint 2")}:{"  "}
          <Text style={styles.letters}>{letters}</Text>
        </Text>
      )}
      {onAdditionalHintPress && (
        <LinkButton
          title={`${letters === undefined ? _("Hint 2") : _("Hint 3")} >`}
          disabled={additionalHintDisabled}
          onPress={showMore}
          style={styles.link}
        />
      )}
      <AnswerHint event={event} />
    </Essential>
  );
});

const QuizWordHintStyles = createStyleSheet(({ colors, fonts }) => ({
  hint: {
    flexDirection: { XS: "row", S_0: "column" },
    flexWrap: { XS: "wrap", S_0: "nowrap" },
    alignItems: "center",
    justifyContent: "center",
    paddingTop: { XS: 0, S_0: 10 },
    paddingHorizontal: 16,
  },
  text: { color: colors.text, fontSize: { XS: 14, ...fonts.size.l }, textAlign: "center" },
  info: { color: colors.textSecondary },
  letters: { letterSpacing: 6 },
  link: { minHeight: { XS: 32, S_0: 48 } },
}));
