import type { ComponentType, ReactElement } from "react";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import type { AnswerVariants } from "@/quiz/variants/AnswerVariants";
import type { QuestionScreens } from "./QuestionScreens";
import type { QuestionProps } from "./questions/QuestionProps";
import { QuizCaptionCQ14SelectQuestion } from "./questions/sentences/QuizCaptionCQ14SelectQuestion";
import { QuizCaptionCQ25CollectQuestion } from "./questions/sentences/QuizCaptionCQ25CollectQuestion";
import { QuizCaptionCQ36ComposeQuestion } from "./questions/sentences/QuizCaptionCQ36ComposeQuestion";
import { QuizRecognitionQuestion } from "./questions/speaking/QuizRecognitionQuestion";
import { QuizWordCard } from "./questions/words/QuizWordCard";
import { QuizWordCorrection } from "./questions/words/QuizWordCorrection";
import { QuizWordWQ14SelectQuestion } from "./questions/words/QuizWordWQ14SelectQuestion";
import { QuizWordWQ25CollectQuestion } from "./questions/words/QuizWordWQ25CollectQuestion";
import { QuizWordWQ36WriteQuestion } from "./questions/words/QuizWordWQ36WriteQuestion";

type Question = ComponentType<QuestionProps>;

const { CARD, SELECT, COMPOSE, COMPOSE_CORRECTION, WRITE, WRITE_CORRECTION, SPEECH } =
  QuizEventRoundType;

/**
 * The names of questions contain WQ if they ask for a word, and CQ if they ask for a caption. The
 * digits are the rounds: 1 to 3 ask for the transcription, 4 to 6 for the written form.
 */
const QUESTIONS: Record<QuizEventRoundType, Question> = {
  [CARD]: QuizWordCard,
  [SELECT]: QuizWordWQ14SelectQuestion,
  [COMPOSE]: QuizWordWQ25CollectQuestion,
  [COMPOSE_CORRECTION]: QuizWordCorrection,
  [WRITE]: QuizWordWQ36WriteQuestion,
  [WRITE_CORRECTION]: QuizWordCorrection,
  [SPEECH]: QuizRecognitionQuestion,
};

/**
 * The questions that are different for sentences. Sentences have no card, so the first question
 * replaces it.
 */
const SENTENCE_QUESTIONS: Partial<typeof QUESTIONS> = {
  [CARD]: QuizCaptionCQ14SelectQuestion,
  [SELECT]: QuizCaptionCQ14SelectQuestion,
  [COMPOSE]: QuizCaptionCQ25CollectQuestion,
  [WRITE]: QuizCaptionCQ36ComposeQuestion,
};

const questionFor = ({ type, caption }: QuizEventType): Question =>
  (caption && SENTENCE_QUESTIONS[type]) ?? QUESTIONS[type];

export class QuizScreens implements QuestionScreens {
  private shownCount = 0;

  constructor(
    private readonly game: RunningQuiz,
    private readonly variants: AnswerVariants,
  ) {}

  /** Returns a screen with a new `key` each time, even if the same word is asked again. */
  getScreen(event: QuizEventType): ReactElement {
    const Screen = questionFor(event);
    this.shownCount += 1;
    return <Screen key={this.shownCount} event={event} game={this.game} variants={this.variants} />;
  }
}
