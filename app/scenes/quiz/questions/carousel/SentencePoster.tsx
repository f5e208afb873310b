import type { Ref } from "react";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { DefinitionPoster } from "@/scenes/shared/definition/DefinitionPoster";
import { FittedPicture } from "../frame/FittedPicture";
import { PlayableCaptionPoster, type PlayablePoster } from "./PlayableCaptionPoster";

interface SentencePosterProps {
  ref?: Ref<PlayablePoster>;
  /** Whether the sentence is in sight. */
  isCurrent: boolean;
  sentence: QuizEventType["sentences"][number];
  definitionId: number;
}

/** Shows the poster of the video or audio for a caption, and the word's picture for an example. */
export const SentencePoster = (props: SentencePosterProps) => {
  const { ref, isCurrent, sentence, definitionId } = props;
  return (
    <FittedPicture isCurrent={isCurrent}>
      {LingualTypeGuards.isCaptionType(sentence) ? (
        <PlayableCaptionPoster ref={ref} caption={sentence} />
      ) : (
        <DefinitionPoster definitionId={definitionId} />
      )}
    </FittedPicture>
  );
};
