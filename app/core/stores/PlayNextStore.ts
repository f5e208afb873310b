import { createStore } from "zustand/vanilla";

interface PlayNextState {
  /** Tags of the videos and audio in the list from which the learner last opened an item. */
  tags: readonly string[];
  clear(): void;
  setTags(tags: readonly string[]): void;
}

export const PlayNextStore = createStore<PlayNextState>()((set) => ({
  tags: [],
  clear: () => set({ tags: [] }),
  setTags: (tags) => set({ tags }),
}));
