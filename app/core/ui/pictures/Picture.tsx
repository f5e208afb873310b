import { Image, type ImageProps } from "expo-image";
import createStyledElement from "react-native-web/dist/exports/createElement";

/**
 * Shows pictures from the server in a plain `<img>`: `Image` renders three times while a picture
 * loads, which is slow on a page full of cards.
 */
export const Picture = (props: ImageProps) => {
  const { source, contentFit = "cover", style, onError, onLoadEnd, onLayout } = props;
  if (typeof source !== "string" || onLayout) return <Image {...props} />;
  return createStyledElement("img", {
    src: source,
    alt: "",
    loading: "lazy",
    onLoad: onLoadEnd,
    onError: () => {
      onError?.({ error: source });
      onLoadEnd?.();
    },
    style: [{ position: "absolute", objectFit: contentFit }, style],
  });
};
