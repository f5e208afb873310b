/*
 * Loads the document of an animation on demand and hands it to `VectorPlayer` with the playback
 * props. A change of `type` starts another load, and the cleanup of the effect discards the result
 * of the previous one.
 */
import { useEffect, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { ANIMATIONS, type AnimationDocument } from "@/assets/ANIMATIONS";
import { attempt } from "@/core/logging/attempt";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { VectorPlayer } from "./VectorPlayer";

interface LottieAnimationProps {
  type: LottieAnimationType;
  style?: StyleProp<ViewStyle>;
  isPlaying?: boolean;
  /** Has no effect: an animation only plays while `isPlaying` is true. */
  autoPlay?: boolean;
  isLooped?: boolean;
  onFinish?: () => void;
}

async function documentOf(type: LottieAnimationType): Promise<AnimationDocument> {
  // The enum's reverse lookup turns the value into its member name, which must be a key of
  // `ANIMATIONS`.
  const name = LottieAnimationType[type] as keyof typeof ANIMATIONS;
  return (await ANIMATIONS[name]()).default;
}

export const LottieAnimation = (props: LottieAnimationProps) => {
  const { type, style, isPlaying = false, isLooped = false, onFinish } = props;
  const [document, setDocument] = useState<AnimationDocument>();

  useEffect(() => {
    let isWanted = true;
    void attempt("Loading an animation", async () => {
      const loaded = await documentOf(type);
      if (isWanted) setDocument(loaded);
    });
    return () => {
      isWanted = false;
    };
  }, [type]);

  // Holds the place until the first document is there. After a change of `type`, the former
  // document stays visible until the new one has loaded.
  if (!document) return <View style={style} />;
  return (
    <VectorPlayer
      document={document}
      isPlaying={isPlaying}
      isLooped={isLooped}
      onFinish={onFinish}
      style={style}
    />
  );
};
