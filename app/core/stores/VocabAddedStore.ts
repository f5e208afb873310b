import { createStore } from "zustand/vanilla";

interface VocabAddedState {
  /** The definition that was last added to the vocabulary from each item, by item ID. */
  vocabData: Record<number, number>;
  clear(): void;
  setVocabData(vocabData: Record<number, number>): void;
  removeVocabDataByValue(definitionId: number): void;
}

export const VocabAddedStore = createStore<VocabAddedState>()((set) => ({
  vocabData: {},
  clear: () => set({ vocabData: {} }),
  setVocabData: (vocabData) =>
    set((state) => ({ vocabData: { ...state.vocabData, ...vocabData } })),
  removeVocabDataByValue: (definitionId) =>
    set((state) => ({
      vocabData: Object.fromEntries(
        Object.entries(state.vocabData).filter(([, added]) => added !== definitionId),
      ),
    })),
}));
