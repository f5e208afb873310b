import { useMemo } from "react";
import { useStore } from "zustand";
import { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { ProgressStore } from "@/core/stores/ProgressStore";

/**
 * What the learner has reached with an item, up to date as long as it is shown. The tag is that of
 * `getTag(true)`.
 */
export const useEntityProgress = (tag: string): EntityProgressManager => {
  const entry = useStore(ProgressStore, ({ progress }) => progress[tag]);
  const isLoading = useStore(ProgressStore, (state) => state.isLoading);
  return useMemo(
    () => new EntityProgressManager(tag, entry?.learned, entry?.strength, isLoading),
    [tag, entry, isLoading],
  );
};
