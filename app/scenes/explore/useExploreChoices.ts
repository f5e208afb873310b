import { useMemo } from "react";
import { useStore } from "zustand";
import type { ExploreChoices } from "@/catalogue/explore/ExploreController";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";

/** What the learner wants to see. The same object as long as nothing else is chosen. */
export const useExploreChoices = (): ExploreChoices => {
  const { sorting, progress, difficulty } = useStore(ExploreFilterStore, ({ filters }) => filters);
  const level = useStore(CurrentUserStore, (state) => state.level);
  return useMemo(
    () => ({ sorting, progress, difficulty, level }),
    [sorting, progress, difficulty, level],
  );
};
