import { createStore } from "zustand/vanilla";

interface PlayNextState {
  /** Of the videos and audios that the learner last played from, in the order of their list. */
  tags: readonly string[];
  clear(): void;
  setTags(tags: readonly string[]): void;
}

export const PlayNextStore = createStore<PlayNextState>()((set) => ({
  tags: [],
  clear: () => set({ tags: [] }),
  setTags: (tags) => set({ tags }),
}));
