import { useState } from "react";
import { Keyboard } from "react-native";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { QuestionProps } from "../QuestionProps";

const { CORRECT, INCORRECT, NONE } = QuizAnswerType;

/** Logs the codes of the letters, because different letters can look the same. */
function logWrongAnswer({ type, answer }: QuizEventType, typed: string): void {
  const isComposed = type === QuizEventRoundType.COMPOSE;
  const codes = [...(isComposed ? answer : typed)].map((letter) => letter.codePointAt(0));
  const question = isComposed ? "WQ2/5" : "WQ3/6";
  LogFactory.getOuter().log(`${question}: User answered incorrect: ${codes}`, [LogTag.QUIZ]);
}

/**
 * Lets the learner check and correct a typed answer as often as they like. The result is only saved
 * when they continue.
 */
export function useTypedAnswer(
  { event, game }: QuestionProps,
  check: (text: string) => QuizAnswerType,
) {
  const [text, setText] = useState("");
  const [verdict, setVerdict] = useState(NONE);
  const isWrong = verdict === INCORRECT;
  const isRight = verdict !== NONE && !isWrong;

  /** Also stores the text in the event, because `QuizWordCorrection` shows it. */
  const keep = (next: string) => {
    setText(next);
    event.previousAnswer = next;
  };

  /** Changes the text. The learner can then check a wrong answer again. */
  const change = (next: string) => {
    keep(next);
    if (isWrong) setVerdict(NONE);
  };

  const checkText = async () => {
    const found = check(text);
    const isFoundWrong = found === INCORRECT || found === NONE;
    if (isFoundWrong) logWrongAnswer(event, text);
    else Keyboard.dismiss();
    setVerdict(isFoundWrong ? INCORRECT : found);
    await game.answer(!isFoundWrong, { saveResults: false, feedback: true });
  };

  const goOn = async () => {
    const saved = game.answer(isRight, { saveResults: true, feedback: false });
    game.next();
    await saved;
  };

  return {
    text,
    isRight,
    change,
    /** For hints: changes the text, but a wrong answer stays marked as wrong. */
    replace: keep,
    /**
     * Props of the text field. Unlike `answer` below, `verdict` also tells if only accents are
     * wrong.
     */
    field: { text, verdict, disabled: isRight, onChange: change },
    /** Props of `QuizCommonLayout`. */
    frame: {
      game,
      answer: isRight ? CORRECT : verdict,
      availableToCheck: text !== "",
      onCheckPress: checkText,
      onContinuePress: goOn,
    },
  };
}
