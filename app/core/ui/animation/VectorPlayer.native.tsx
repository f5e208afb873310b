/*
 * Plays an animation document with the native Lottie view, which is controlled through a ref
 * whenever `isPlaying` changes.
 */
import LottieView from "lottie-react-native";
import { useEffect, useRef } from "react";
import type { VectorPlayerProps } from "./VectorPlayerProps";

export const VectorPlayer = (props: VectorPlayerProps) => {
  const { document, isPlaying, isLooped, onFinish, style } = props;
  const player = useRef<LottieView>(null);

  useEffect(() => {
    if (isPlaying) player.current?.play();
    else player.current?.reset();
  }, [isPlaying]);

  return (
    <LottieView
      ref={player}
      source={document}
      loop={isLooped}
      onAnimationFinish={(isCancelled) => {
        // Resetting the player also ends the animation, as cancelled, and that must not count as
        // finishing.
        if (!isCancelled) onFinish?.();
      }}
      style={style}
    />
  );
};
