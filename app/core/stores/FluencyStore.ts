import { createStore } from "zustand/vanilla";
import type { FluencyType } from "../shared/FluencyType";

interface FluencyState {
  isLoading: boolean;
  /** Fluency of words and captions that were shown, by keys such as "definition-12". */
  data: Record<string, FluencyType>;
  clear(): void;
  setIsLoading(isLoading: boolean): void;
  /** Keeps the fluency of other words and captions. */
  setData(data: Record<string, FluencyType>): void;
}

export const FluencyStore = createStore<FluencyState>()((set) => ({
  isLoading: false,
  data: {},
  clear: () => set({ data: {} }),
  setIsLoading: (isLoading) => set({ isLoading }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
