/*
 * Plays an animation document in the browser with lottie-web. One effect builds the player inside
 * the box and destroys it when the document or looping changes; a second one starts or rewinds it.
 * The player is kept in state, so that the second effect runs again once it exists.
 */
import type { AnimationItem } from "lottie-web";
import { type Ref, useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";
import { attempt } from "@/core/logging/attempt";
import type { VectorPlayerProps } from "./VectorPlayerProps";

export const VectorPlayer = (props: VectorPlayerProps) => {
  const { document, isPlaying, isLooped, onFinish, style } = props;
  const box = useRef<HTMLElement>(null);
  const [animation, setAnimation] = useState<AnimationItem>();
  // Reads the latest `onFinish`, so that a new callback doesn't rebuild the player.
  const reportEnd = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    let shown: AnimationItem | undefined;
    let isGone = false;
    const show = async () => {
      // Imported when the first animation is shown, so that the app starts faster.
      const { default: lottie } = await import("lottie-web/build/player/lottie_light");
      // The component may have unmounted, or its document changed, during the import. A player
      // created now would miss the cleanup, which has already run.
      if (isGone || !box.current) return;
      shown = lottie.loadAnimation({
        container: box.current,
        // A copy, because the player modifies the document.
        animationData: structuredClone(document),
        loop: isLooped,
        autoplay: false,
        renderer: "svg",
      });
      shown.addEventListener("complete", () => reportEnd());
      setAnimation(shown);
    };
    void attempt("Showing an animation", show);
    return () => {
      isGone = true;
      shown?.destroy();
    };
  }, [document, isLooped]);

  useEffect(() => {
    if (isPlaying) animation?.goToAndPlay(0);
    else animation?.goToAndStop(0);
  }, [animation, isPlaying]);

  // On the web, the ref of a `View` holds its DOM element, hence the cast.
  return <View ref={box as unknown as Ref<View>} style={style} aria-hidden />;
};
