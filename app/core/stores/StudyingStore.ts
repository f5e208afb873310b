import { createStore } from "zustand/vanilla";

interface StudyingState {
  /** Players and quizzes, one may lie above another. What follows them until the learner leaves is part of them. */
  openCount: number;
  open(): void;
  close(): void;
}

export const StudyingStore = createStore<StudyingState>()((set) => ({
  openCount: 0,
  open: () => set(({ openCount }) => ({ openCount: openCount + 1 })),
  close: () => set(({ openCount }) => ({ openCount: openCount - 1 })),
}));

/** Then no page may be taken down. */
export const isStudying = (): boolean => StudyingStore.getState().openCount > 0;
