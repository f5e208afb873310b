import { memo, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { timers } from "@/platform/timers";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DotAlgorithm } from "@/quiz/loading/DotAlgorithm";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useIsLandscape } from "../frame/columns";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface QuizCarouselTopProps {
  event: QuizEventType;
  /** Whether the sentences show the missing word. Set it once the answer can't be changed. */
  isShowAnswer: boolean;
}

const REVEAL_DELAY = 300;
const PLAY_DELAY = 300;

/**
 * Shows sentences with a gap for the word, which is filled once the answer can't be changed.
 * Memoized, so that the sentences don't re-render while the learner types.
 */
export const QuizCarouselTop = memo(({ event, isShowAnswer }: QuizCarouselTopProps) => {
  const { sentences, round, definition } = event;
  // In portrait, the translation only takes up space once the question is answered.
  const isTranslationAwaited = useIsLandscape() || isShowAnswer;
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
        <SentencePoster
          ref={isCurrent ? slides.poster : undefined}
          isCurrent={isCurrent}
          sentence={sentence}
          definitionId={definition.id}
        />
        <QuizSentence
          sentence={sentence}
          definitionId={definition.id}
          round={round}
          isHideDefinition={!isRevealed}
          translation={isRevealed ? "visible" : isTranslationAwaited ? "invisible" : "none"}
          tooltipPosition={WordLookupTooltipPosition.CENTERED}
        />
      </>
    );
  };

  return (
    <View>
      <QuizCarousel
        lengths={slides.lengths}
        defaultIndex={firstIndex}
        renderItem={renderSlide}
        onChange={slides.show}
        onSnap={(index) => isRevealed && slides.play(index)}
      />
      <QuizCarouselDots count={sentences.length} index={slides.index} />
    </View>
  );
});
