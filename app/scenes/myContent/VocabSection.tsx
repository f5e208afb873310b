import { useNavigation } from "@react-navigation/native";
import { useEffect, useMemo } from "react";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { MediaTag } from "@/database/entities/tags";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { _ } from "@/i18n/_";
import { appState } from "@/platform/appState";
import { Section } from "@/scenes/shared/lists/Section";

/** The three word lists that every learner has. */
export const VocabSection = ({ onCellPressed }: { onCellPressed?: (tag: MediaTag) => void }) => {
  const counts = useStore(SystemFlashcardsStore, ({ data }) => data);
  useCountOfDue();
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

/**
 * Counts the words to review whenever the page or the app comes to the front: words become due over
 * time, without a sync or an edit that would update the count.
 */
function useCountOfDue(): void {
  const navigation = useNavigation();
  useEffect(() => {
    const refresher = new SystemFlashcardsRefresher();
    const count = () => inBackground(refresher.refreshRfRCount(), [LogTag.DATABASE]);
    // The app may open with this page, before anything has been counted.
    inBackground(refresher.refresh(), [LogTag.DATABASE]);
    const leaveFocus = navigation.addListener("focus", count);
    const leaveAppState = appState.watch((state) => state === "active" && count());
    return () => {
      leaveFocus();
      leaveAppState();
    };
  }, [navigation]);
}
