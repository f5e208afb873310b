/** What the pronunciation speaker is doing. */
export enum SpeechPlayMode {
  NONE = "SpeechPlayModeNONE",
  LOADING_SLOW = "SpeechPlayModeLOADING_SLOW",
  LOADING_NORMAL = "SpeechPlayModeLOADING_NORMAL",
  PLAY_SLOW = "SpeechPlayModePLAY_SLOW",
  PLAY_NORMAL = "SpeechPlayModePLAY_NORMAL",
}
