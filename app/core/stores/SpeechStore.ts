import { createStore } from "zustand/vanilla";

/** The state of the pronunciation player. */
export enum SpeechPlayMode {
  NONE = "SpeechPlayModeNONE",
  LOADING_SLOW = "SpeechPlayModeLOADING_SLOW",
  LOADING_NORMAL = "SpeechPlayModeLOADING_NORMAL",
  PLAY_SLOW = "SpeechPlayModePLAY_SLOW",
  PLAY_NORMAL = "SpeechPlayModePLAY_NORMAL",
}

/** Recording ID of texts without a recording. They are spoken by text-to-speech. */
export const NO_AUDIO_FILE_ID = -1;

/** A word or a sentence to pronounce. */
export interface SpeechData {
  /** ID of the recording. */
  id: number;
  text: string;
}

interface SpeechState {
  /** The word or sentence that is being loaded or played. */
  data?: SpeechData;
  mode: SpeechPlayMode;
}

export const SpeechStore = createStore<SpeechState>()(() => ({ mode: SpeechPlayMode.NONE }));

/** Whether both have the same recording or the same text. */
export const isSameSpeech = (one: SpeechData, other: SpeechData): boolean =>
  (one.id === other.id && one.id !== NO_AUDIO_FILE_ID) ||
  (one.text === other.text && one.text !== "");

/** The state of the player for this word or sentence. */
export const speechModeOf = (data: SpeechData, state = SpeechStore.getState()): SpeechPlayMode =>
  state.data && isSameSpeech(state.data, data) ? state.mode : SpeechPlayMode.NONE;
