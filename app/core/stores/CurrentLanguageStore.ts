import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { persistedStorage } from "../storage/PersistedStoreStorage";

interface CurrentLanguageState {
  /** The pair after the last change of the learning language: a signal to build the screens anew. */
  code: string;
  isLoading: boolean;
  setCode(code: string): void;
  setIsLoading(isLoading: boolean): void;
}

export const CurrentLanguageStore = createStore<CurrentLanguageState>()(
  persist(
    (set) => ({
      code: "en-en",
      isLoading: false,
      setCode: (code) => set({ code }),
      setIsLoading: (isLoading) => set({ isLoading }),
    }),
    {
      name: "app-current-language",
      storage: persistedStorage(),
      partialize: ({ code }) => ({ code }),
    },
  ),
);
