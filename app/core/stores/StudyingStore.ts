import { createStore } from "zustand/vanilla";

interface StudyingState {
  /** Number of open players and quizzes, including the pages that follow them. */
  openCount: number;
  open(): void;
  close(): void;
}

export const StudyingStore = createStore<StudyingState>()((set) => ({
  openCount: 0,
  open: () => set(({ openCount }) => ({ openCount: openCount + 1 })),
  close: () => set(({ openCount }) => ({ openCount: openCount - 1 })),
}));

/** Whether a player or a quiz is open. If so, the app must not replace its pages. */
export const isStudying = (): boolean => StudyingStore.getState().openCount > 0;
