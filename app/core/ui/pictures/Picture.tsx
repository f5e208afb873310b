import { Image, type ImageProps } from "expo-image";
import createStyledElement from "react-native-web/dist/exports/createElement";

/**
 * For what the server has to show. The kit's own image is drawn three times until its picture is
 * there, which a page of cards would feel.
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
