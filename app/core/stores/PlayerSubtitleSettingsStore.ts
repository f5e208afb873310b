/*
 * Holds which parts of a caption are hidden and whether audio pauses by itself, and saves this
 * across restarts. A change passes just the settings it concerns.
 */
import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { persistedStorage } from "../storage/PersistedStoreStorage";

export interface PlayerSubtitleSettings {
  hideWord: boolean;
  /** Hides the transcription: pinyin, or furigana for Japanese. */
  hidePinyin: boolean;
  hideTranslate: boolean;
  /** Whether audio pauses at the end of each caption. */
  isUseAutoPause: boolean;
}

interface PlayerSubtitleSettingsState {
  settings: PlayerSubtitleSettings;
  setSettings(settings: Partial<PlayerSubtitleSettings>): void;
  reset(): void;
}

const DEFAULTS: PlayerSubtitleSettings = {
  hideWord: false,
  hidePinyin: false,
  hideTranslate: false,
  isUseAutoPause: true,
};

/**
 * Saved state is merged at the top level only, so a saved settings object replaces DEFAULTS as a
 * whole.
 */
export const PlayerSubtitleSettingsStore = createStore<PlayerSubtitleSettingsState>()(
  persist(
    (set) => ({
      settings: DEFAULTS,
      setSettings: (settings) => set((state) => ({ settings: { ...state.settings, ...settings } })),
      // StoreResetManager calls this on a language change and on a sign-out. It overwrites the
      // saved settings too.
      reset: () => set({ settings: DEFAULTS }),
    }),
    { name: "app-player-subtitle-settings", storage: persistedStorage() },
  ),
);
