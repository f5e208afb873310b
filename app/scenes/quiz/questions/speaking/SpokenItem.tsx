import { type ReactNode, useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DefinitionPoster } from "@/scenes/shared/definition/DefinitionPoster";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlayableCaptionPoster, type PlayablePoster } from "../carousel/PlayableCaptionPoster";
import { QuizSentence } from "../carousel/QuizSentence";
import { useFrameRoom } from "../frame/QuestionFrame";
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
  const styles = useStyles(SpokenItemStyles);
  const navigator = useAppNavigator();
  const [lookupManager] = useState(() => new WordLookupManager(navigator));
  const [isAutoplay] = useState(() => SettingsFactory.soundSettings().getIsAutoplayEnabled());
  const [displayOptions] = useState(() =>
    SettingsFactory.quizSettings().getPreparedSentenceDisplayOptions(),
  );
  const isShort = useFrameRoom() === "least";
  const poster = useRef<PlayablePoster>(null);
  useEffect(() => {
    if (isListening) poster.current?.stop();
  }, [isListening]);

  if (caption) {
    return (
      <>
        <PictureRoom>
          <PlayableCaptionPoster ref={poster} caption={caption} onPlay={onPlay} />
        </PictureRoom>
        <QuizSentence
          sentence={caption}
          displayOptions={displayOptions}
          isHideTranslation={!isShowTranslation}
        />
      </>
    );
  }
  if (!definition) return null;
  const lookUp = () =>
    inBackground(lookupManager.onWordPressed({ definition, lookupOnly: true }), [LogTag.QUIZ]);
  return (
    <View>
      {!isShort && <DefinitionPoster definitionId={definition.id} style={styles.poster} />}
      <DefinitionSimpleCard
        definition={definition}
        isShowTranslation={isShowTranslation}
        isSpeakImmediately={isAutoplay && !isQuiet}
        onWordPressed={lookUp}
      />
    </View>
  );
};

/** In layout points. Smaller pictures are hidden, because the play button would cover them. */
const LEAST_PICTURE_HEIGHT = 72;

/**
 * Shows the picture as large as possible while the sentence and the microphone button stay visible.
 */
const PictureRoom = ({ children }: { children: ReactNode }) => {
  const styles = useStyles(SpokenItemStyles);
  const [height, setHeight] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={styles.pictureRoom}
    >
      {height >= LEAST_PICTURE_HEIGHT && (
        <View style={[styles.picture, { width: (height * 16) / 9 }]}>{children}</View>
      )}
    </View>
  );
};

const SpokenItemStyles = createStyleSheet(() => ({
  pictureRoom: {
    flexGrow: 1,
    flexBasis: 0,
    maxHeight: { S_0: 112, M_390: 134, L_744: 158, XXL_1024: 202 },
    alignItems: "center",
  },
  picture: { borderRadius: 12, overflow: "hidden" },
  poster: {
    width: { S_0: 200, M_390: 239, L_744: 280, XXL_1024: 360 },
    alignSelf: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
}));
