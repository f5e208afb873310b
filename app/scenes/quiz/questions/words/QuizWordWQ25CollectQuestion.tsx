import { useState } from "react";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { QuizAnswer } from "@/quiz/answers/typing/QuizAnswer";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { QuizCarouselTop } from "../carousel/QuizCarouselTop";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { AnswerArea } from "../typing/AnswerArea";
import { KernedTextField } from "../typing/KernedTextField";
import { QuizSwitchInputButton } from "../typing/QuizSwitchInputButton";
import { WrittenAnswer } from "../typing/WrittenAnswer";
import { QuizWordHint } from "./QuizWordHint";
import { useTypedAnswer } from "./useTypedAnswer";

/** The learner puts together the word that is missing in the sentences. */
export const QuizWordWQ25CollectQuestion = (props: QuestionProps) => {
  const { event } = props;
  const [answer] = useState(() => new LetterTiles(event.answer));
  const [hintCount, setHintCount] = useState(0);
  const [isUseBlocks, setIsUseBlocks] = useUseBlocks();
  const isWithCharacters = asksForCharacters(event.round);
  // Uses a normal text field for characters, because input methods need more letters than the
  // answer has.
  const isWritten = isWithCharacters && !isUseBlocks;
  const typed = useTypedAnswer(props, (text) =>
    isWritten ? new QuizAnswer(event).checkCorrect(text) : answer.checkAnswer(text),
  );
  const { verdict, ...letterField } = typed.field;
  const isJudged = verdict !== QuizAnswerType.NONE;

  const giveHint = useStableCallback(() => {
    // Replaces freely typed text, which may have nothing in common with the answer.
    typed.change(answer.reveal(isWritten ? "" : typed.text, hintCount + 1));
    setHintCount(hintCount + 1);
  });
  const switchInput = useStableCallback(() => {
    if (isWithCharacters) typed.change(answer.fit(typed.text));
    setIsUseBlocks(!isUseBlocks);
  });

  return (
    <QuizCommonLayout
      {...typed.frame}
      title={_("Fill in the blank")}
      asked={<QuizCarouselTop event={event} isShowAnswer={typed.isRight} />}
      overButtonElement={
        <QuizSwitchInputButton isUseBlocks={isUseBlocks} locked={isJudged} onPress={switchInput} />
      }
    >
      <AnswerArea
        hint={
          <QuizWordHint
            event={event}
            additionalHintDisabled={
              typed.isRight || hintCount >= Math.max(answer.getCount() - 1, 1)
            }
            onAdditionalHintPress={giveHint}
          />
        }
      >
        {isWritten ? (
          <WrittenAnswer correctAnswer={event.answer} {...typed.field} />
        ) : (
          <KernedTextField
            {...letterField}
            answer={answer}
            word={event.answer}
            isJudged={isJudged}
            useCustomKeyboard={isUseBlocks}
            isUseBiggerFontSize={isWithCharacters}
          />
        )}
      </AnswerArea>
    </QuizCommonLayout>
  );
};

const { USE_BLOCKS_IN_WQ_25 } = STORAGE_KEYS.QUIZ;

/** Whether to show letters to tap instead of the keyboard. Stores the learner's choice. */
function useUseBlocks(): [boolean, (isUseBlocks: boolean) => void] {
  const [storage] = useState(() => SettingsFactory.getStorage({ forUser: true }));
  const [isUseBlocks, setIsUseBlocks] = useState(() => storage.getBool(USE_BLOCKS_IN_WQ_25, true));
  const change = (next: boolean) => {
    storage.setBool(USE_BLOCKS_IN_WQ_25, next);
    setIsUseBlocks(next);
  };
  return [isUseBlocks, change];
}
