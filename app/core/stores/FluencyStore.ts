import { createStore } from "zustand/vanilla";
import type { FluencyType } from "../shared/FluencyType";

interface FluencyState {
  isLoading: boolean;
  /** Of what screens have shown, by "caption-" or "definition-" and the id; `useFluency` reads it. */
  data: Record<string, FluencyType>;
  clear(): void;
  setIsLoading(isLoading: boolean): void;
  /** Rows under other keys stay. */
  setData(data: Record<string, FluencyType>): void;
}

export const FluencyStore = createStore<FluencyState>()((set) => ({
  isLoading: false,
  data: {},
  clear: () => set({ data: {} }),
  setIsLoading: (isLoading) => set({ isLoading }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
