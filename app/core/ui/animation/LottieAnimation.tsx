import type { StyleProp, ViewStyle } from "react-native";
import { ANIMATIONS } from "@/assets/ANIMATIONS";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { VectorPlayer } from "./VectorPlayer";

interface LottieAnimationProps {
  type: LottieAnimationType;
  style?: StyleProp<ViewStyle>;
  isPlaying?: boolean;
  /** Lets an animation start by itself, but `isPlaying` has the last word from the start. */
  autoPlay?: boolean;
  isLooped?: boolean;
  onFinish?: () => void;
}

const documentOf = (type: LottieAnimationType) =>
  ANIMATIONS[LottieAnimationType[type] as keyof typeof ANIMATIONS]();

export const LottieAnimation = (props: LottieAnimationProps) => {
  const { type, style, isPlaying = false, isLooped = false, onFinish } = props;
  return (
    <VectorPlayer
      document={documentOf(type)}
      isPlaying={isPlaying}
      isLooped={isLooped}
      onFinish={onFinish}
      style={style}
    />
  );
};
