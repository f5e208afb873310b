import { createStore } from "zustand/vanilla";

export interface DownloadState {
  inProgress?: boolean;
  downloaded: boolean;
}

interface DownloadStates {
  /** Download states by entity tag, such as "video-12" or "audio-12". */
  data: Record<string, DownloadState>;
  clear(): void;
  /** Replaces the whole state of each given tag. */
  setData(data: Record<string, DownloadState>): void;
}

export const DownloadStateStore = createStore<DownloadStates>()((set) => ({
  data: {},
  clear: () => set({ data: {} }),
  setData: (data) => set((state) => ({ data: { ...state.data, ...data } })),
}));
