import { Asset } from "expo-asset";
import createStyledElement from "react-native-web/dist/exports/createElement";
import type { PackagedVideoProps } from "./PackagedVideoProps";

/** Browsers don't stretch a film between two edges. */
const styles = { film: { width: "100%", height: "100%" } };

/** A film that ships with the application. It plays at once and has no controls. */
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
