import { NavigationContext } from "@react-navigation/native";
import type { ImageContentFit, ImageSource } from "expo-image";
import { memo, type ReactNode, useContext, useEffect, useState } from "react";
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { appState } from "@/platform/appState";
import { EmbedResponsive, EmbedResponsiveStyles } from "./EmbedResponsive";
import { Picture } from "./Picture";

export enum QVPosterResizeMode {
  /** At its original size, cropped by the box. */
  center,
  cover,
  contain,
  stretch,
}

/** The URL of a picture, or a constant of `IMAGE_ASSETS`. */
type PosterSource = string | number | ImageSource;

interface PosterProps {
  url?: PosterSource;
  style?: StyleProp<ViewStyle>;
  /** Background color: visible until the picture has loaded, or if there is none. */
  placeholderColor?: ColorValue;
  resizeMode?: QVPosterResizeMode;
  variant?: EmbedResponsiveStyles;
  /** Called when the picture has loaded or failed to load. */
  onLoadEnd?: (url: PosterSource | undefined) => void;
  onError?: () => void;
  onSizeUpdated?: (width: number, height: number) => void;
  /** Rendered instead of a picture that can't be loaded. */
  fallback?: ReactNode;
  /** Rendered on top of the picture. */
  children?: ReactNode;
}

const FITS: Record<QVPosterResizeMode, ImageContentFit> = {
  [QVPosterResizeMode.center]: "none",
  [QVPosterResizeMode.cover]: "cover",
  [QVPosterResizeMode.contain]: "contain",
  [QVPosterResizeMode.stretch]: "fill",
};

const styles = StyleSheet.create({ picture: { width: "100%", height: "100%" } });

/**
 * The URL that couldn't be loaded. It is cleared, so that the picture is tried again, when the
 * device is back online or the learner returns to the page or the app.
 */
function useFailedUrl() {
  const [failedUrl, setFailedUrl] = useState<PosterSource>();
  const hasFailed = failedUrl !== undefined;
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!hasFailed) return;
    const tryAgain = () => setFailedUrl(undefined);
    const watches = [
      ConnectionStore.subscribe(({ connected }, before) => {
        if (connected && !before.connected) tryAgain();
      }),
      appState.watch((state) => {
        if (state === "active") tryAgain();
      }),
      navigation?.addListener("focus", tryAgain),
    ];
    return () => {
      for (const end of watches) end?.();
    };
  }, [hasFailed, navigation]);
  return [failedUrl, setFailedUrl] as const;
}

export const Poster = memo((props: PosterProps) => {
  const { url, placeholderColor, resizeMode = QVPosterResizeMode.cover, onSizeUpdated } = props;
  const [failedUrl, setFailedUrl] = useFailedUrl();

  return (
    <EmbedResponsive
      variant={props.variant ?? EmbedResponsiveStyles.SIZE_16_9}
      variantStyleWrapper={[
        props.style,
        !!placeholderColor && { backgroundColor: placeholderColor },
      ]}
    >
      {/* If loading fails, `Picture` would keep showing the previous picture. */}
      {url !== undefined && url === failedUrl ? (
        props.fallback
      ) : (
        <Picture
          source={url}
          aria-hidden
          contentFit={FITS[resizeMode] ?? "contain"}
          style={styles.picture}
          onError={() => {
            setFailedUrl(url);
            props.onError?.();
          }}
          onLoadEnd={() => props.onLoadEnd?.(url)}
          // Measured only if the caller wants to know the size.
          onLayout={
            onSizeUpdated &&
            (({ nativeEvent: { layout } }) => onSizeUpdated(layout.width, layout.height))
          }
        />
      )}
      {props.children}
    </EmbedResponsive>
  );
});
