/*
 * Shows one sentence as tappable words, with its speech buttons in front. The speech data is
 * derived from the sentence's text, while taps on words pass through the hook that remembers the
 * selected word before they reach the caller's handler. The fragment adds no box of its own, so
 * both parts are laid out directly by the caller's row.
 */
import { useMemo } from "react";
import { View } from "react-native";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { Speaker, SpeakerOrientation } from "../speaker/Speaker";
import { CommonSentence } from "./CommonSentence";
import { type OnWordPress, useSelectedWord } from "./useSelectedWord";

interface SpokenSentenceProps {
  sentence: ExampleType | CaptionType;
  highlightedDefinitionIDs: readonly number[];
  isUnderlineFeatured?: boolean;
  onWordPress: OnWordPress;
}

/**
 * A sentence whose words can be looked up, next to the buttons that say it. The parent must be a
 * row.
 */
export const SpokenSentence = ({ onWordPress, ...sentence }: SpokenSentenceProps) => {
  const styles = useStyles(SpokenSentenceStyles);
  // Keeps the same object while the text is unchanged, so that the memoized `Speaker` can skip
  // renders.
  const speech = useMemo(() => getSpeechData(sentence.sentence), [sentence.sentence]);
  const { HORIZONTAL, VERTICAL } = SpeakerOrientation;
  return (
    <>
      <Speaker data={speech} orientation={DeviceInfo.isTablet() ? HORIZONTAL : VERTICAL} />
      <View style={styles.sentence}>
        <CommonSentence {...sentence} {...useSelectedWord(onWordPress)} />
      </View>
    </>
  );
};

const SpokenSentenceStyles = createStyleSheet(() => ({ sentence: { flex: 1 } }));
