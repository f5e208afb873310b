import { createStore } from "zustand/vanilla";

interface LoaderState {
  /** One flag, not a count: hiding the loader once ends any number of calls that showed it. */
  show: boolean;
  setShow(show: boolean): void;
}

export const LoaderStore = createStore<LoaderState>()((set) => ({
  show: false,
  setShow: (show) => set({ show }),
}));
