import { useMemo } from "react";
import { useStore } from "zustand";
import { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { ProgressStore } from "@/core/stores/ProgressStore";
import type { ContentTag } from "@/database/entities/tags";

/** The learner's progress with an item. Re-renders the component when it changes. */
export const useEntityProgress = (tag?: ContentTag): EntityProgressManager => {
  const entry = useStore(ProgressStore, ({ progress }) => (tag ? progress[tag] : undefined));
  const isLoading = useStore(ProgressStore, (state) => state.isLoading);
  return useMemo(
    () => new EntityProgressManager(tag ?? "", entry?.learned, entry?.strength, isLoading),
    [tag, entry, isLoading],
  );
};
