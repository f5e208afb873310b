/*
 * Holds the learner's filters for the Explore page and saves them under one key. A change passes
 * just the filters it concerns and the rest are kept, while a reset brings back the defaults and
 * also overwrites the saved choice.
 */
import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import {
  ContentFilterProgress,
  ContentFilterSorting,
  ContentFilterType,
} from "../shared/contentFilters";
import { persistedStorage } from "../storage/PersistedStoreStorage";

/** An empty list of levels, formats or topics means that all of them are shown. */
export interface ExploreFilters {
  contentType: ContentFilterType;
  difficulty: number[];
  formats: number[];
  progress: ContentFilterProgress;
  sorting: ContentFilterSorting;
  topics: number[];
}

interface ExploreFilterState {
  filters: ExploreFilters;
  setFilters(filters: Partial<ExploreFilters>): void;
  resetFilters(): void;
}

/**
 * Used for the start state and again for each reset, so its lists must not be changed in place.
 */
const DEFAULTS: ExploreFilters = {
  contentType: ContentFilterType.ALL,
  difficulty: [],
  formats: [],
  progress: ContentFilterProgress.ALL,
  sorting: ContentFilterSorting.RECOMMENDED,
  topics: [],
};

export const ExploreFilterStore = createStore<ExploreFilterState>()(
  persist(
    (set) => ({
      filters: DEFAULTS,
      // Lists are replaced, not joined: if difficulty is [1, 2], passing difficulty [3] leaves
      // [3], and topics stay as they were.
      setFilters: (filters) => set((state) => ({ filters: { ...state.filters, ...filters } })),
      resetFilters: () => set({ filters: DEFAULTS }),
    }),
    { name: "app-explore-filter", storage: persistedStorage() },
  ),
);
