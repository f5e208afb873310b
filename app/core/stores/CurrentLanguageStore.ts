import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { persistedStorage } from "../storage/PersistedStoreStorage";

interface CurrentLanguageState {
  /** The pair after the last change of the learning language: a signal to build the screens anew. */
  code: string;
  isLoading: boolean;
  /** Of the file that the change waits for, in whole percentages. */
  progress: number;
  setCode(code: string): void;
  setIsLoading(isLoading: boolean): void;
  setProgress(progress: number): void;
}

export const CurrentLanguageStore = createStore<CurrentLanguageState>()(
  persist(
    (set) => ({
      code: "en-en",
      isLoading: false,
      progress: 0,
      setCode: (code) => set({ code }),
      setIsLoading: (isLoading) => set({ isLoading, progress: 0 }),
      setProgress: (progress) => set({ progress }),
    }),
    {
      name: "app-current-language",
      storage: persistedStorage(),
      partialize: ({ code }) => ({ code }),
    },
  ),
);
