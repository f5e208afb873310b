import { useMemo } from "react";
import { useStore } from "zustand";
import type { ExploreChoices } from "@/catalogue/explore/ExploreController";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";

/** Returns the learner's filters and level. The object stays the same until one of them changes. */
export const useExploreChoices = (): ExploreChoices => {
  const { sorting, progress, difficulty } = useStore(ExploreFilterStore, ({ filters }) => filters);
  const level = useStore(CurrentUserStore, (state) => state.level);
  return useMemo(
    () => ({ sorting, progress, difficulty, level }),
    [sorting, progress, difficulty, level],
  );
};
