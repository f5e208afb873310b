import type { Ref } from "react";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DefinitionPoster } from "@/scenes/shared/definition/DefinitionPoster";
import { PlayableCaptionPoster, type PlayablePoster } from "./PlayableCaptionPoster";

interface SentencePosterProps {
  ref?: Ref<PlayablePoster>;
  sentence: QuizEventType["sentences"][number];
  definitionId: number;
  isSmall?: boolean;
}

/** Shows the poster of the video or audio for a caption, and the word's picture for an example. */
export const SentencePoster = (props: SentencePosterProps) => {
  const { ref, sentence, definitionId, isSmall } = props;
  const styles = useStyles(SentencePosterStyles);
  const style = [styles.poster, isSmall && styles.small];
  return LingualTypeGuards.isCaptionType(sentence) ? (
    <PlayableCaptionPoster ref={ref} caption={sentence} style={style} />
  ) : (
    <DefinitionPoster definitionId={definitionId} style={style} />
  );
};

const SentencePosterStyles = createStyleSheet(() => ({
  poster: {
    width: { S_0: 200, M_390: 239, L_744: 280, XXL_1024: 360 },
    alignSelf: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
  small: { width: { S_0: 150, XXL_1024: 200 } },
}));
