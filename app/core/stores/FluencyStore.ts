import { createStore } from "zustand/vanilla";
import type { FluencyType } from "../shared/FluencyType";

interface FluencyState {
  isLoading: boolean;
  /** Fluency of words and captions that were shown, by "definition-12" or "caption-12". See `useFluency`. */
  data: Record<string, FluencyType>;
  clear(): void;
  setIsLoading(isLoading: boolean): void;
  /** Rows with other keys stay. */
  setData(data: Record<string, FluencyType>): void;
}

export const FluencyStore = createStore<FluencyState>()((set) => ({
  isLoading: false,
  data: {},
  clear: () => set({ data: {} }),
  setIsLoading: (isLoading) => set({ isLoading }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
