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
}

/** A sentence of a content has the content's picture, an example that of the word. */
export const SentencePoster = ({ ref, sentence, definitionId }: SentencePosterProps) => {
  const styles = useStyles(SentencePosterStyles);
  return LingualTypeGuards.isCaptionType(sentence) ? (
    <PlayableCaptionPoster ref={ref} caption={sentence} style={styles.poster} />
  ) : (
    <DefinitionPoster definitionId={definitionId} style={styles.poster} />
  );
};

const SentencePosterStyles = createStyleSheet(() => ({
  poster: {
    width: { S_0: 200, M_390: 239, L_744: 280, XXL_1024: 360 },
    alignSelf: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
}));
