import { useEffect, useState } from "react";
import { useStore } from "zustand";
import { SpeechStore } from "@/core/stores/SpeechStore";
import { _ } from "@/i18n/_";
import { RecognitionButtonStateType } from "@/quiz/answers/speaking/RecognitionButtonStateType";
import { SpeakingQuestion } from "@/quiz/answers/speaking/SpeakingQuestion";
import { useIsSeen } from "@/scenes/shared/hooks/useIsSeen";
import { QuizLayout } from "../frame/QuizLayout";
import type { QuestionProps } from "../QuestionProps";
import { MicButtonPart } from "./MicButtonPart";
import { ResultPart } from "./ResultPart";
import { SpokenItem } from "./SpokenItem";
import { showRecognitionHelp } from "./showRecognitionHelp";

const { Success, Incorrect, Recording } = RecognitionButtonStateType;

/** The learner says a word or a sentence. */
export const QuizRecognitionQuestion = ({ event, game }: QuestionProps) => {
  const [question] = useState(() => new SpeakingQuestion(event, game, showRecognitionHelp));
  const { type, text, button, isStarting, recording } = useStore(question.state);
  const [hasTried, setHasTried] = useState(false);
  const isSeen = useIsSeen();
  const isDeviceSpeaking = useStore(SpeechStore, ({ data }) => data !== undefined);

  // Stops listening while the device speaks: the microphone would pick up the answer.
  useEffect(() => {
    if (isDeviceSpeaking || !isSeen) question.interrupt();
  }, [isDeviceSpeaking, isSeen, question]);
  useEffect(() => () => question.close(), [question]);

  const listen = () => {
    setHasTried(true);
    question.listen();
  };
  return (
    <QuizLayout
      game={game}
      title={_("Listen and Repeat")}
      buttonType={button}
      onButtonPress={() => question.goOn()}
      overButtonElement={<ResultPart type={type} text={text} recording={recording} />}
      useResultColor
      asked={
        <SpokenItem
          event={event}
          isShowTranslation={type === Success || type === Incorrect}
          isQuiet={hasTried}
          isListening={isStarting || type === Recording}
          onPlay={() => question.interrupt()}
        />
      }
    >
      <MicButtonPart type={type} isStarting={isStarting} hasTried={hasTried} onPress={listen} />
    </QuizLayout>
  );
};
