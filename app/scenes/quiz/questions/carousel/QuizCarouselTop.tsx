import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { timers } from "@/platform/timers";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DotAlgorithm } from "@/quiz/loading/DotAlgorithm";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useIsFrameLow } from "../frame/QuestionFrame";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface QuizCarouselTopProps {
  event: QuizEventType;
  /** The question is answered: soon the sentences are complete. */
  isShowAnswer: boolean;
  /** The answer area, below the slides. */
  children?: ReactNode;
}

const REVEAL_DELAY = 300;
const PLAY_DELAY = 300;

/** Sentences in which the asked word is missing, until the learner has answered. */
export const QuizCarouselTop = ({ event, isShowAnswer, children }: QuizCarouselTopProps) => {
  const { sentences, round, definition } = event;
  const isLow = useIsFrameLow();
  const [firstIndex] = useState(() => new DotAlgorithm().getCurrentIndex(event));
  const slides = useSentenceSlides(sentences, firstIndex);
  const [isRevealed, setIsRevealed] = useState(false);

  useEffect(() => {
    if (!isShowAnswer) return;
    const timer = timers.after(REVEAL_DELAY, () => setIsRevealed(true));
    return () => timers.cancel(timer);
  }, [isShowAnswer]);

  const play = useEffectEvent(() => slides.play());
  useEffect(() => {
    if (!isRevealed) return;
    const timer = timers.after(PLAY_DELAY, () => play());
    return () => timers.cancel(timer);
  }, [isRevealed]);

  const renderSlide = (index: number, isCurrent: boolean) => {
    const sentence = sentences[index];
    if (!sentence || !definition) return null;
    return (
      <>
        {!isLow && (
          <SentencePoster
            ref={isCurrent ? slides.poster : undefined}
            sentence={sentence}
            definitionId={definition.id}
          />
        )}
        <QuizSentence
          sentence={sentence}
          definitionId={definition.id}
          round={round}
          isHideDefinition={!isRevealed}
          isHideTranslation={!isRevealed}
          tooltipPosition={WordLookupTooltipPosition.CENTERED}
        />
      </>
    );
  };

  return (
    <View>
      <QuizCarousel
        count={sentences.length}
        defaultIndex={firstIndex}
        renderItem={renderSlide}
        onChange={slides.show}
        onSnap={(index) => isRevealed && slides.play(index)}
      />
      {!isLow && <QuizCarouselDots count={sentences.length} index={slides.index} />}
      {children}
    </View>
  );
};
