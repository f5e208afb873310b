import { createStore } from "zustand/vanilla";

/** What the pronunciation speaker is doing. */
export enum SpeechPlayMode {
  NONE = "SpeechPlayModeNONE",
  LOADING_SLOW = "SpeechPlayModeLOADING_SLOW",
  LOADING_NORMAL = "SpeechPlayModeLOADING_NORMAL",
  PLAY_SLOW = "SpeechPlayModePLAY_SLOW",
  PLAY_NORMAL = "SpeechPlayModePLAY_NORMAL",
}

/** The id of what nobody has recorded: the device speaks its text. */
export const NO_AUDIO_FILE_ID = -1;

/** A word or a sentence as it sounds. */
export interface SpeechData {
  /** Of the recording. */
  id: number;
  text: string;
}

interface SpeechState {
  /** What is being loaded or played. */
  data?: SpeechData;
  mode: SpeechPlayMode;
}

export const SpeechStore = createStore<SpeechState>()(() => ({ mode: SpeechPlayMode.NONE }));

/** The same recording, or the same text; to have no recording is nothing in common. */
export const isSameSpeech = (one: SpeechData, other: SpeechData): boolean =>
  (one.id === other.id && one.id !== NO_AUDIO_FILE_ID) ||
  (one.text === other.text && one.text !== "");

/** What the speaker is doing with this. */
export const speechModeOf = (data: SpeechData, state = SpeechStore.getState()): SpeechPlayMode =>
  state.data && isSameSpeech(state.data, data) ? state.mode : SpeechPlayMode.NONE;
