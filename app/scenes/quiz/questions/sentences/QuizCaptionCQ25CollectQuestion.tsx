import { useState } from "react";
import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { _ } from "@/i18n/_";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import { judgePlacedWords, prepareMovableWords } from "@/quiz/answers/sentences/MovableWord";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { AnswerHint } from "../frame/AnswerHint";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { MovableWordsBlocks } from "./MovableWordsBlocks";
import { QuizCaptionAnswer } from "./QuizCaptionAnswer";
import { QuizCaptionTranslation } from "./QuizCaptionTranslation";
import { useCaptionAnswer } from "./useCaptionAnswer";
import { useSpokenWord } from "./useSpokenWord";

/** In milliseconds. A word is spoken after this time, when it has reached its place. */
const SPEECH_DELAY = 350;

/** The learner puts together a sentence from its words. */
export const QuizCaptionCQ25CollectQuestion = (props: QuestionProps) => {
  const { event, game } = props;
  const { caption, round } = event;
  const [correct] = useState(() => prepareMovableWords(caption?.words ?? [], round));
  const [words] = useState(() => ArrayHelper.shuffleArray(correct));
  const [placed, setPlaced] = useState<number[]>([]);
  const [verdicts, setVerdicts] = useState<boolean[]>([]);
  const { answer, isAnswered, give } = useCaptionAnswer(props);
  const speak = useSpokenWord(SPEECH_DELAY);
  const isBigger = asksForCharacters(round);

  const check = () => {
    const titles = placed.map((word) => words[word]?.title ?? "");
    const judged = judgePlacedWords(titles, correct);
    setVerdicts(judged);
    return give(judged.every(Boolean));
  };
  const lookOf = (_word: unknown, index: number) =>
    isAnswered ? (verdicts[placed.indexOf(index)] ? "right" : "wrong") : undefined;

  return (
    <QuizCommonLayout
      game={game}
      answer={answer}
      title={_("Translate")}
      availableToCheck={words.length > 0 && placed.length === words.length}
      onCheckPress={check}
    >
      <MovableWordsBlocks
        words={words.map(({ title }) => title)}
        placed={placed}
        onPlace={setPlaced}
        onDrop={(word) => speak(words[word]?.audioTitle ?? "")}
        looks={words.map(lookOf)}
        isBigger={isBigger}
        disabled={isAnswered}
        solution={
          answer === QuizAnswerType.INCORRECT && (
            <QuizCaptionAnswer titles={correct.map(({ title }) => title)} isBigger={isBigger} />
          )
        }
      >
        {caption && <QuizCaptionTranslation caption={caption} />}
        <AnswerHint event={event} />
      </MovableWordsBlocks>
    </QuizCommonLayout>
  );
};
