import { createStore } from "zustand/vanilla";

interface ConnectionState {
  /** True unless the device reports that it is offline. */
  connected: boolean;
  setConnected(connected: boolean): void;
}

export const ConnectionStore = createStore<ConnectionState>()((set) => ({
  connected: true,
  setConnected: (connected) => set({ connected }),
}));
