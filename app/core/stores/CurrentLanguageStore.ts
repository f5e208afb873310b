import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { persistedStorage } from "../storage/PersistedStoreStorage";

interface CurrentLanguageState {
  /** The language pair that the screens show. */
  code: string;
  /** True during a language change: all signed-in screens are removed, then created again. */
  isLoading: boolean;
  /** Progress of the download that a language change is waiting for, in whole percent. */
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
