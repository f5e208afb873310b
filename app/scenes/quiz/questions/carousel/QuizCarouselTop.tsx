import { memo, type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { timers } from "@/platform/timers";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DotAlgorithm } from "@/quiz/loading/DotAlgorithm";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useFrameRoom, useSolvedSentence } from "../frame/QuestionFrame";
import { SideBySide, useIsLandscape } from "../frame/SideBySide";
import { useFrameWidth } from "../frame/useFrameWidth";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface SentencesProps {
  width: number;
  /** Whether the sentences are next to the answer instead of above it. */
  isBeside: boolean;
  event: QuizEventType;
  /** Whether the sentences show the missing word. Set it once the answer can't be changed. */
  isShowAnswer: boolean;
}

interface QuizCarouselTopProps extends Omit<SentencesProps, "width" | "isBeside"> {
  hint: ReactNode;
  /** The answer area. */
  children: ReactNode;
}

const REVEAL_DELAY = 300;
const PLAY_DELAY = 300;

/** Shows sentences with a gap for the word, which is filled once the answer can't be changed. */
export const QuizCarouselTop = ({ hint, children, ...sentences }: QuizCarouselTopProps) => {
  const width = useFrameWidth();
  const isBeside = useIsLandscape();
  // In landscape, phones have no room for the hint above the answer. It is shown below the
  // sentences instead.
  const isHintAsked = !DeviceInfo.isTablet();
  const asked = (
    <>
      <Sentences {...sentences} width={isBeside ? width / 2 : width} isBeside={isBeside} />
      {isHintAsked && hint}
    </>
  );
  return (
    <SideBySide isAlways asked={asked}>
      {!isHintAsked && hint}
      {children}
    </SideBySide>
  );
};

/** Memoized, so that the sentences don't re-render while the learner types. */
const Sentences = memo(({ width, isBeside, event, isShowAnswer }: SentencesProps) => {
  const { sentences, round, definition } = event;
  const room = useFrameRoom();
  const solvedSentence = useSolvedSentence();
  const isShort = room === "least";
  // Answers in characters need more room, so the picture is left out earlier.
  const hasPicture = room === "plenty" || (!isShort && !asksForCharacters(round));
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
        {hasPicture && (
          <SentencePoster
            ref={isCurrent ? slides.poster : undefined}
            sentence={sentence}
            definitionId={definition.id}
            isSmall={room === "little"}
          />
        )}
        <View ref={isCurrent ? solvedSentence : undefined} collapsable={false}>
          <QuizSentence
            sentence={sentence}
            definitionId={definition.id}
            round={round}
            isHideDefinition={!isRevealed}
            isHideTranslation={!isRevealed}
            isNarrow={isBeside}
            tooltipPosition={WordLookupTooltipPosition.CENTERED}
          />
        </View>
      </>
    );
  };

  return (
    <View style={{ width }}>
      <QuizCarousel
        width={width}
        count={sentences.length}
        defaultIndex={firstIndex}
        renderItem={renderSlide}
        onChange={slides.show}
        onSnap={(index) => isRevealed && slides.play(index)}
      />
      {!isShort && <QuizCarouselDots count={sentences.length} index={slides.index} />}
    </View>
  );
});
