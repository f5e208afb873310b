import type { StyleProp, ViewStyle } from "react-native";
import type { AnimationDocument } from "@/assets/ANIMATIONS";

export interface VectorPlayerProps {
  document: AnimationDocument;
  /** Plays from the first frame each time it becomes true; false shows the first frame, at rest. */
  isPlaying: boolean;
  isLooped: boolean;
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}
