import { useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "zustand";
import { SpeechPlayMode, SpeechStore, speechModeOf } from "@/core/stores/SpeechStore";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";
import { QuizCarousel } from "./QuizCarousel";
import { QuizSentence } from "./QuizSentence";
import { SentencePoster } from "./SentencePoster";
import { useSentenceSlides } from "./useSentenceSlides";

interface QuizCarouselBottomProps {
  event: QuizEventType;
  /** If false, only the pictures of the sentences are visible. */
  isShowExamples?: boolean;
}

/** Sentences that show how a word is used. */
export const QuizCarouselBottom = (props: QuizCarouselBottomProps) => {
  const { event, isShowExamples = true } = props;
  const { sentences, definition } = event;
  const styles = useStyles(QuizCarouselBottomStyles);
  const slides = useSentenceSlides(sentences);
  const [displayOptions] = useState(() =>
    SettingsFactory.quizSettings().getPreparedSentenceDisplayOptions(),
  );

  useNonInitialEffect(() => {
    if (isShowExamples) slides.play();
  }, [isShowExamples]);

  // If the sentences are visible from the start, they aren't played until the word has been spoken.
  const isWordAwaited = useRef(isShowExamples);
  const isWordHeard = useIsHeard(definition);
  useNonInitialEffect(() => {
    if (isWordHeard || !isWordAwaited.current) return;
    isWordAwaited.current = false;
    // Doesn't interrupt anything else that the learner is listening to.
    if (!SpeechStore.getState().data) slides.play();
  }, [isWordHeard]);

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
          {/* Catches presses, so that they don't reach the invisible sentence. */}
          {!isShowExamples && <View collapsable={false} style={StyleSheet.absoluteFill} />}
        </View>
        <SentencePoster
          ref={isCurrent ? slides.poster : undefined}
          sentence={sentence}
          definitionId={definition.id}
          isCurrent={isCurrent}
        />
      </>
    );
  };

  return (
    <View>
      <QuizCarousel
        lengths={slides.lengths}
        disabled={!isShowExamples}
        renderItem={renderSlide}
        onChange={slides.show}
        onSnap={slides.play}
      />
      <QuizCarouselDots count={sentences.length} index={slides.index} isHidden={!isShowExamples} />
    </View>
  );
};

function useIsHeard(word?: DefinitionType): boolean {
  const speech = useMemo(() => word && getSpeechData(word), [word]);
  return useStore(
    SpeechStore,
    (state) => speech !== undefined && speechModeOf(speech, state) !== SpeechPlayMode.NONE,
  );
}

const QuizCarouselBottomStyles = createStyleSheet(() => ({
  hidden: { opacity: 0 },
}));
