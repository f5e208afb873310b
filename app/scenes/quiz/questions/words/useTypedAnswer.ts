import { useState } from "react";
import { Keyboard } from "react-native";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { QuestionProps } from "../QuestionProps";

const { CORRECT, INCORRECT, NONE } = QuizAnswerType;

/** Letters that look alike, but aren't, are told apart by their codes. */
function logWrongAnswer({ type, answer }: QuizEventType, typed: string): void {
  const isComposed = type === QuizEventRoundType.COMPOSE;
  const codes = [...(isComposed ? answer : typed)].map((letter) => letter.codePointAt(0));
  const question = isComposed ? "WQ2/5" : "WQ3/6";
  LogFactory.getOuter().log(`${question}: User answered incorrect: ${codes}`, [LogTag.QUIZ]);
}

/**
 * A typed answer is checked as often as the learner likes. Only the verdict with which they go on
 * counts.
 */
export function useTypedAnswer(
  { event, game }: QuestionProps,
  check: (text: string) => QuizAnswerType,
) {
  const [text, setText] = useState("");
  const [verdict, setVerdict] = useState(NONE);
  const isWrong = verdict === INCORRECT;
  const isRight = verdict !== NONE && !isWrong;

  /** The correction shows it. */
  const keep = (next: string) => {
    setText(next);
    event.previousAnswer = next;
  };

  /** A wrong answer that is changed can be checked again. */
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
    /** As a hint does that leaves a wrong answer wrong. */
    replace: keep,
    /** For the field; its verdict tells also when only accents were missing. */
    field: { text, verdict, disabled: isRight, onChange: change },
    /** For the frame of the question. */
    frame: {
      game,
      answer: isRight ? CORRECT : verdict,
      availableToCheck: text !== "",
      onCheckPress: checkText,
      onContinuePress: goOn,
    },
  };
}
