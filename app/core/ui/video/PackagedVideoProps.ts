import type { StyleProp, ViewStyle } from "react-native";

export interface PackagedVideoProps {
  /** A constant such as those of `SIGNUP_VIDEOS`. */
  source: number;
  /** Fills the box and loses what stands over; otherwise the whole picture is seen. */
  isCovering?: boolean;
  isLooped?: boolean;
  isMuted?: boolean;
  /** Played to the end, or can't be played on this device. */
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
