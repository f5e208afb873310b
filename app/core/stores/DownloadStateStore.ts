import { createStore } from "zustand/vanilla";

export interface DownloadState {
  inProgress?: boolean;
  downloaded: boolean;
}

interface DownloadStates {
  /** By entity tag, in which videos and audios are told apart. */
  data: Record<string, DownloadState>;
  clear(): void;
  /** Each entry replaces the old one of its tag whole. */
  setData(data: Record<string, DownloadState>): void;
}

export const DownloadStateStore = createStore<DownloadStates>()((set) => ({
  data: {},
  clear: () => set({ data: {} }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
