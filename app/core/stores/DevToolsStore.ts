/*
 * Holds on/off switches for debugging aids and saves them, so that a choice outlasts a restart.
 * Each toggle works out the new value from the current state, so two calls in a row bring a switch
 * back to where it was. StoreResetManager doesn't touch this store: the switches stay as they are
 * after a sign-out or a language change.
 */
import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { DeviceInfo } from "../config/DeviceInfo";
import { persistedStorage } from "../storage/PersistedStoreStorage";

interface DevToolsState {
  /** Shows logs above all pages, and also writes them to a file. */
  isShowFloatingLogs: boolean;
  isShowCorrectAnswersInQuiz: boolean;
  /** Adds a button that answers the question correctly. */
  isQuizAnswerCheatMode: boolean;
  /**
   * Starts as true except on an emulator. A saved value replaces this start value when the store
   * is loaded.
   */
  isShowSyncLogs: boolean;
  toggleShowFloatingLogs(): void;
  toggleShowCorrectAnswersInQuiz(): void;
  toggleQuizAnswerCheatMode(): void;
  toggleShowSyncLogs(): void;
}

export const DevToolsStore = createStore<DevToolsState>()(
  persist(
    (set) => ({
      isShowFloatingLogs: false,
      isShowCorrectAnswersInQuiz: false,
      isQuizAnswerCheatMode: false,
      isShowSyncLogs: !DeviceInfo.isEmulator(),
      toggleShowFloatingLogs: () =>
        set((state) => ({ isShowFloatingLogs: !state.isShowFloatingLogs })),
      toggleShowCorrectAnswersInQuiz: () =>
        set((state) => ({ isShowCorrectAnswersInQuiz: !state.isShowCorrectAnswersInQuiz })),
      toggleQuizAnswerCheatMode: () =>
        set((state) => ({ isQuizAnswerCheatMode: !state.isQuizAnswerCheatMode })),
      toggleShowSyncLogs: () => set((state) => ({ isShowSyncLogs: !state.isShowSyncLogs })),
    }),
    { name: "app-dev-tools", storage: persistedStorage() },
  ),
);
