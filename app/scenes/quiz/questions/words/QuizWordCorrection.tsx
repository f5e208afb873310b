import { useState } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { QuizAnswer } from "@/quiz/answers/typing/QuizAnswer";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DefinitionCard } from "@/scenes/shared/definition/DefinitionCard";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { QuizCarouselBottom } from "../carousel/QuizCarouselBottom";
import { useFrameRoom } from "../frame/QuestionFrame";
import { QuizLayout } from "../frame/QuizLayout";
import { SideBySide } from "../frame/SideBySide";
import type { QuestionProps } from "../QuestionProps";
import { ColoredTextField } from "../typing/ColoredTextField";
import { KernedInputs } from "../typing/KernedInputs";
import { QuizAnswerAreaStyles } from "../typing/QuizAnswerAreaStyles";

/** Shown after a wrong answer that was typed or put together. Has a field to practice the word. */
export const QuizWordCorrection = ({ event, game }: QuestionProps) => {
  const { answer, definition, previousAnswer = "" } = event;
  const area = useStyles(QuizAnswerAreaStyles);
  const isKerned =
    event.type === QuizEventRoundType.COMPOSE_CORRECTION && !asksForCharacters(event.round);
  const Practice = isKerned ? LetterPractice : WordPractice;
  const written = isKerned ? new LetterTiles(answer).place(previousAnswer) : previousAnswer;

  return (
    <QuizLayout
      game={game}
      title={_("Learn this word")}
      buttonType={QuizButtonType.CONTINUE}
      onButtonPress={() => game.next()}
    >
      <SideBySide asked={definition && <DefinitionCard definition={definition} />}>
        <View style={area.area}>
          <PreviousAnswer text={written} />
          <Practice event={event} />
        </View>
      </SideBySide>
      <DelayRender delay={20}>
        <QuizCarouselBottom event={event} />
      </DelayRender>
    </QuizLayout>
  );
};

const PreviousAnswer = ({ text }: { text: string }) => {
  const styles = useStyles(QuizWordCorrectionStyles);
  const isShort = useFrameRoom() === "least";
  return (
    <Text style={[styles.previous, isShort && styles.shortPrevious]}>
      <Text style={styles.previousTitle}>{_("You wrote:")}</Text> {text}
    </Text>
  );
};

/** Like `WordPractice`, checks the text after each key, but saves nothing. */
const LetterPractice = ({ event }: { event: QuizEventType }) => {
  const [answer] = useState(() => new LetterTiles(event.answer));
  const [text, setText] = useState("");
  return (
    <KernedInputs
      answer={answer}
      text={text}
      verdicts={answer.judgeEntered(text)}
      isAnswerShown
      onChange={setText}
    />
  );
};

const WordPractice = ({ event }: { event: QuizEventType }) => {
  const [text, setText] = useState("");
  return (
    <ColoredTextField
      text={text}
      verdict={new QuizAnswer(event).checkCorrectPartially(text)}
      placeholder={event.answer}
      onChange={setText}
    />
  );
};

const QuizWordCorrectionStyles = createStyleSheet(({ colors, fonts }) => ({
  previous: {
    width: "100%",
    marginBottom: 16,
    padding: 12,
    borderRadius: 10,
    overflow: "hidden",
    backgroundColor: colors.hint,
    color: colors.gray100,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
  shortPrevious: { marginBottom: 4, padding: 4 },
  previousTitle: { color: colors.gray80 },
}));
