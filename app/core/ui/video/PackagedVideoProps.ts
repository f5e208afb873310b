import type { StyleProp, ViewStyle } from "react-native";

export interface PackagedVideoProps {
  /** A constant, such as those of `SIGNUP_VIDEOS`. */
  source: number;
  /** Fills the box and crops the picture. Otherwise, the whole picture is visible. */
  isCovering?: boolean;
  isLooped?: boolean;
  isMuted?: boolean;
  /** Called when the video has ended, or can't be played on this device. */
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
