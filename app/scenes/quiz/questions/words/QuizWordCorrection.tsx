import { useState } from "react";
import { Text } from "react-native";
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
import { QuizLayout } from "../frame/QuizLayout";
import type { QuestionProps } from "../QuestionProps";
import { AnswerArea } from "../typing/AnswerArea";
import { ColoredTextField } from "../typing/ColoredTextField";
import { KernedInputs } from "../typing/KernedInputs";

/** Shown after a wrong answer that was typed or put together. Has a field to practice the word. */
export const QuizWordCorrection = ({ event, game }: QuestionProps) => {
  const { answer, definition, previousAnswer = "" } = event;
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
      asked={definition && <DefinitionCard definition={definition} />}
      extra={
        <DelayRender delay={20}>
          <QuizCarouselBottom event={event} />
        </DelayRender>
      }
    >
      <AnswerArea>
        <PreviousAnswer text={written} />
        <Practice event={event} />
      </AnswerArea>
    </QuizLayout>
  );
};

const PreviousAnswer = ({ text }: { text: string }) => {
  const styles = useStyles(QuizWordCorrectionStyles);
  return (
    <Text style={styles.previous}>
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
    marginBottom: { XS: 4, S_0: 16 },
    padding: { XS: 4, S_0: 12 },
    borderRadius: 10,
    overflow: "hidden",
    backgroundColor: colors.hint,
    color: colors.gray100,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
  previousTitle: { color: colors.gray80 },
}));
