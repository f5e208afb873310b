import { createStore } from "zustand/vanilla";

/** Percentages. */
export interface EntityProgress {
  learned: number;
  strength: number;
  /** Of a content without words of its own, until the learner has added one. */
  isHidden?: boolean;
}

interface ProgressState {
  /** While the server is asked. */
  isLoading: boolean;
  /** By entity tag, in which videos and audios are "content". */
  progress: Record<string, EntityProgress>;
  clear(): void;
  setIsLoading(isLoading: boolean): void;
  /** The progress of other entities stays. */
  setProgress(progress: Record<string, EntityProgress>): void;
}

/** No one computes these two: words to review always need work, the vocabulary is never learned. */
const FIXED_PROGRESS: Record<string, EntityProgress> = {
  "rfr-0": { learned: 100, strength: 20 },
  "vocab-0": { learned: 0, strength: 0 },
};

export const ProgressStore = createStore<ProgressState>()((set) => ({
  isLoading: false,
  progress: FIXED_PROGRESS,
  clear: () => set({ progress: FIXED_PROGRESS }),
  setIsLoading: (isLoading) => set({ isLoading }),
  setProgress: (progress) => set((state) => ({ progress: { ...state.progress, ...progress } })),
}));
