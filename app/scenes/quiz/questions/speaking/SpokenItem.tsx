import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DefinitionPoster } from "@/scenes/shared/definition/DefinitionPoster";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlayableCaptionPoster, type PlayablePoster } from "../carousel/PlayableCaptionPoster";
import { QuizSentence } from "../carousel/QuizSentence";
import { useIsLandscape } from "../frame/columns";
import { FittedPicture } from "../frame/FittedPicture";
import { DefinitionSimpleCard } from "./DefinitionSimpleCard";

interface SpokenItemProps {
  event: QuizEventType;
  isShowTranslation: boolean;
  /** Turns off autoplay. */
  isQuiet: boolean;
  /** Whether the microphone is on. A clip then stops, because the microphone would pick it up. */
  isListening: boolean;
  /** Called when a clip starts. */
  onPlay: () => void;
}

/** Shows the word or sentence that the learner has to say. */
export const SpokenItem = (props: SpokenItemProps) => {
  const { event, isShowTranslation, isQuiet, isListening, onPlay } = props;
  const { definition, caption } = event;
  const navigator = useAppNavigator();
  const [lookupManager] = useState(() => new WordLookupManager(navigator));
  const [isAutoplay] = useState(() => SettingsFactory.soundSettings().getIsAutoplayEnabled());
  const [displayOptions] = useState(() =>
    SettingsFactory.quizSettings().getPreparedSentenceDisplayOptions(),
  );
  const isLandscape = useIsLandscape();
  const poster = useRef<PlayablePoster>(null);
  useEffect(() => {
    if (isListening) poster.current?.stop();
  }, [isListening]);

  if (caption) {
    return (
      <>
        <FittedPicture>
          <PlayableCaptionPoster ref={poster} caption={caption} onPlay={onPlay} />
        </FittedPicture>
        <QuizSentence
          sentence={caption}
          displayOptions={displayOptions}
          translation={isShowTranslation ? "visible" : isLandscape ? "invisible" : "none"}
        />
      </>
    );
  }
  if (!definition) return null;
  const lookUp = () =>
    inBackground(lookupManager.onWordPressed({ definition, lookupOnly: true }), [LogTag.QUIZ]);
  return (
    <View>
      <FittedPicture>
        <DefinitionPoster definitionId={definition.id} />
      </FittedPicture>
      <DefinitionSimpleCard
        definition={definition}
        isShowTranslation={isShowTranslation}
        isSpeakImmediately={isAutoplay && !isQuiet}
        onWordPressed={lookUp}
      />
    </View>
  );
};
