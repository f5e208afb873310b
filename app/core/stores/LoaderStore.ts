import { createStore } from "zustand/vanilla";

interface LoaderState {
  /** A flag, not a counter: hiding the loader once is enough, however often it was shown. */
  show: boolean;
  setShow(show: boolean): void;
}

export const LoaderStore = createStore<LoaderState>()((set) => ({
  show: false,
  setShow: (show) => set({ show }),
}));
