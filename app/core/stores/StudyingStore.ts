import { createStore } from "zustand/vanilla";

interface StudyingState {
  /** Number of open players and quizzes, which can be on top of each other. Includes the pages after them. */
  openCount: number;
  open(): void;
  close(): void;
}

export const StudyingStore = createStore<StudyingState>()((set) => ({
  openCount: 0,
  open: () => set(({ openCount }) => ({ openCount: openCount + 1 })),
  close: () => set(({ openCount }) => ({ openCount: openCount - 1 })),
}));

/** Whether a player or a quiz is open. If so, pages must not be replaced. */
export const isStudying = (): boolean => StudyingStore.getState().openCount > 0;
