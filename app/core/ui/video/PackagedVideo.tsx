import { Asset } from "expo-asset";
import createStyledElement from "react-native-web/dist/exports/createElement";
import type { PackagedVideoProps } from "./PackagedVideoProps";

/** Needed in browsers, where absolute positioning alone doesn't stretch a video. */
const styles = { film: { width: "100%", height: "100%" } };

/** A video that is part of the app. It plays as soon as it is shown, without controls. */
export const PackagedVideo = (props: PackagedVideoProps) => {
  const { source, isCovering = false, isLooped = false, isMuted = false, onEnd, style } = props;
  return createStyledElement("video", {
    src: Asset.fromModule(source).uri,
    autoPlay: true,
    playsInline: true,
    loop: isLooped,
    muted: isMuted,
    onEnded: onEnd,
    onError: onEnd,
    "aria-hidden": true,
    style: [styles.film, { objectFit: isCovering ? "cover" : "contain" }, style],
  });
};
