import { createStore } from "zustand/vanilla";

/** The learner's progress with an item, in percent. */
export interface EntityProgress {
  learned: number;
  strength: number;
  /** True for an item that teaches no words of its own, until the learner adds one from it. */
  isHidden?: boolean;
}

interface ProgressState {
  /** Whether progress is being loaded from the server. */
  isLoading: boolean;
  /** Progress by entity tag. Videos and audio both use "content", as in "content-12". */
  progress: Record<string, EntityProgress>;
  clear(): void;
  setIsLoading(isLoading: boolean): void;
  /** Keeps the progress of other items. */
  setProgress(progress: Record<string, EntityProgress>): void;
}

/** Words to review always need practice, and the vocabulary is never completely learned. */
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
