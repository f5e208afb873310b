import { useMemo } from "react";
import { useStore } from "zustand";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { MediaTag } from "@/database/entities/tags";
import { _ } from "@/i18n/_";
import { Section } from "../shared/lists/Section";

/** The three lists of words that every learner has. */
export const VocabSection = ({ onCellPressed }: { onCellPressed?: (tag: MediaTag) => void }) => {
  const counts = useStore(SystemFlashcardsStore, ({ data }) => data);
  const lists = useMemo(
    () => [
      EntityCreator.getReadyForReviewEntity(counts.rfrCaptionsCount, counts.rfrWordsCount),
      EntityCreator.getVocabEntity(counts.vocabCount),
      EntityCreator.getAlreadyKnownEntity(counts.alreadyKnownCount),
    ],
    [counts],
  );
  return <Section title={_("Vocabulary")} entities={lists} onCellPressed={onCellPressed} />;
};
