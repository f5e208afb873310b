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

/** The three lists of words that every learner has. */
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

/** Words become due as time passes, with no exchange or edit to tell of it. */
function useCountOfDue(): void {
  const navigation = useNavigation();
  useEffect(() => {
    const refresher = new SystemFlashcardsRefresher();
    const count = () => inBackground(refresher.refreshRfRCount(), [LogTag.DATABASE]);
    // The application may open here, before anybody has counted.
    inBackground(refresher.refresh(), [LogTag.DATABASE]);
    const leaveFocus = navigation.addListener("focus", count);
    const leaveAppState = appState.watch((state) => state === "active" && count());
    return () => {
      leaveFocus();
      leaveAppState();
    };
  }, [navigation]);
}
