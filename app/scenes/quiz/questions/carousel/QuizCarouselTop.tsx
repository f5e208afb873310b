import { memo, type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { timers } from "@/platform/timers";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DotAlgorithm } from "@/quiz/loading/DotAlgorithm";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useFrameRoom } from "../frame/QuestionFrame";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface SentencesProps {
  width: number;
  /** Shares the screen with the answer. */
  isBeside: boolean;
  event: QuizEventType;
  /** The question is answered: soon the sentences are complete. */
  isShowAnswer: boolean;
}

interface QuizCarouselTopProps extends Omit<SentencesProps, "width" | "isBeside"> {
  /** The answer area, below the slides. */
  children?: ReactNode;
}

const REVEAL_DELAY = 300;
const PLAY_DELAY = 300;

/** Sentences in which the asked word is missing, until the learner has answered. */
export const QuizCarouselTop = ({ children, ...sentences }: QuizCarouselTopProps) => {
  const { width, height } = useWindowDimensions();
  const isBeside = width > height && width >= ROOM_FOR_TWO;
  const isLow = useFrameRoom() === "least";
  return (
    <View style={isBeside && [BESIDE.row, isLow && BESIDE.lowRow]}>
      <Sentences {...sentences} width={isBeside ? width / 2 : width} isBeside={isBeside} />
      <View style={isBeside && BESIDE.half}>{children}</View>
    </View>
  );
};

/** On a screen that lies on its side the answer stands beside the sentences. */
const ROOM_FOR_TWO = 600;
const BESIDE = StyleSheet.create({
  /** From the top: the answers stay where they are when the translation appears beside them. */
  row: { flexDirection: "row", alignItems: "flex-start" },
  /** There only the end may be in sight, where the letters are. */
  lowRow: { alignItems: "flex-end" },
  half: { width: "50%" },
});

/** They stay as they are while the learner types. */
const Sentences = memo(({ width, isBeside, event, isShowAnswer }: SentencesProps) => {
  const { sentences, round, definition } = event;
  const room = useFrameRoom();
  const isLow = room === "least";
  // Characters are large.
  const hasPicture = room === "plenty" || (!isLow && !asksForCharacters(round));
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
        <QuizSentence
          sentence={sentence}
          definitionId={definition.id}
          round={round}
          isHideDefinition={!isRevealed}
          isHideTranslation={!isRevealed}
          isNarrow={isBeside}
          tooltipPosition={WordLookupTooltipPosition.CENTERED}
        />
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
      {!isLow && <QuizCarouselDots count={sentences.length} index={slides.index} />}
    </View>
  );
});
