import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { useFrameRoom } from "../frame/QuestionFrame";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface QuizCarouselBottomProps {
  event: QuizEventType;
  /** Until then only their pictures are seen. */
  isShowExamples?: boolean;
}

/** Sentences that show how a word is used. */
export const QuizCarouselBottom = (props: QuizCarouselBottomProps) => {
  const { event, isShowExamples = true } = props;
  const { sentences, definition } = event;
  const styles = useStyles(QuizCarouselBottomStyles);
  const slides = useSentenceSlides(sentences);
  // The picture comes last: a large one would be cut off.
  const { width, height } = useWindowDimensions();
  const isLow = useFrameRoom() !== "plenty" || width > height;
  const [displayOptions] = useState(() =>
    SettingsFactory.quizSettings().getPreparedSentenceDisplayOptions(),
  );

  // Where they are there from the start, the word itself is heard first.
  useNonInitialEffect(() => {
    if (isShowExamples) slides.play();
  }, [isShowExamples]);

  const renderSlide = (index: number, isCurrent: boolean) => {
    const sentence = sentences[index];
    if (!sentence || !definition) return null;
    return (
      <>
        <View aria-hidden={!isShowExamples} style={!isShowExamples && styles.hidden}>
          <QuizSentence
            sentence={sentence}
            definitionId={definition.id}
            displayOptions={displayOptions}
          />
          {/* Presses don't reach what nobody sees. */}
          {!isShowExamples && <View collapsable={false} style={StyleSheet.absoluteFill} />}
        </View>
        <SentencePoster
          ref={isCurrent ? slides.poster : undefined}
          sentence={sentence}
          definitionId={definition.id}
          isSmall={isLow}
        />
      </>
    );
  };

  return (
    <View>
      <QuizCarousel
        count={sentences.length}
        disabled={!isShowExamples}
        renderItem={renderSlide}
        onChange={slides.show}
        onSnap={slides.play}
      />
      <QuizCarouselDots count={sentences.length} index={slides.index} isHidden={!isShowExamples} />
    </View>
  );
};

const QuizCarouselBottomStyles = createStyleSheet(() => ({
  hidden: { opacity: 0 },
}));
