import { createStore } from "zustand/vanilla";

/** Sizes of the word lists that every learner has. "rfr" means "ready for review". */
export interface SystemFlashcardsData {
  alreadyKnownCount: number;
  rfrCaptionsCount: number;
  rfrWordsCount: number;
  vocabCount: number;
}

interface SystemFlashcardsState {
  data: SystemFlashcardsData;
  clear(): void;
  setData(data: Partial<SystemFlashcardsData>): void;
}

const EMPTY: SystemFlashcardsData = {
  alreadyKnownCount: 0,
  rfrCaptionsCount: 0,
  rfrWordsCount: 0,
  vocabCount: 0,
};

export const SystemFlashcardsStore = createStore<SystemFlashcardsState>()((set) => ({
  data: EMPTY,
  clear: () => set({ data: EMPTY }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
