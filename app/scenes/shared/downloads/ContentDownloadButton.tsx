/*
 * Shows one of three views for an item, depending on its entry in `DownloadStateStore`: a spinner
 * during the download, `completionView` after it, and otherwise a button that starts it. A press
 * only starts `downloadItem` in the background; the view changes when the store's entry for the
 * same tag does. `ConnectionStore` decides whether the button can be pressed.
 */
import type { ReactNode } from "react";
import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { downloadItem } from "@/content/downloads/downloadItem";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { QVSvgCloud, type SVGCloudType } from "@/core/ui/icons/QVSvgCloud";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { MediaTag } from "@/database/entities/tags";
import { _ } from "@/i18n/_";

interface ContentDownloadButtonProps {
  /** The tag that distinguishes videos from audio, such as "video-7". */
  entityTag: MediaTag;
  color?: ColorValue;
  type?: SVGCloudType;
  /** Shown instead of the button when the item has been downloaded. */
  completionView?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Downloads an item for offline use, and shows the state of the download. */
export const ContentDownloadButton = (props: ContentDownloadButtonProps) => {
  const { entityTag, color, type, completionView, style } = props;
  const styles = useStyles(DownloadButtonStyles);
  const { colors } = useTheme();
  // An item without an entry gives undefined here, which leads to the download button below.
  const state = useStore(DownloadStateStore, ({ data }) => data[entityTag]);
  const isConnected = useStore(ConnectionStore, ({ connected }) => connected);

  // Comes before the check of `downloaded`, so an entry with both flags set shows the spinner. The
  // connection plays no part here.
  if (state?.inProgress) {
    return (
      <View accessible role="progressbar" aria-label={_("Downloading")} style={[styles.box, style]}>
        <ActivityIndicator color={colors.primary} size="large" style={styles.spinner} />
        <QVSvgArrow direction="down" color={color ?? colors.primary} style={styles.arrow} />
      </View>
    );
  }
  // Without a `completionView` the box is empty but keeps its minimum size and its label.
  if (state?.downloaded) {
    return (
      <View accessible role="img" aria-label={_("Downloaded")} style={[styles.box, style]}>
        {completionView}
      </View>
    );
  }
  // The caller's `color` only counts while there is a connection; offline, the cloud is gray and
  // half transparent.
  return (
    <Touchable
      role="button"
      aria-label={_("Download")}
      disabled={!isConnected}
      onPress={() => inBackground(downloadItem(entityTag))}
      style={[styles.box, style]}
    >
      <QVSvgCloud
        type={type}
        color={isConnected ? (color ?? colors.text) : colors.gray40}
        style={[styles.cloud, !isConnected && styles.disabled]}
      />
    </Touchable>
  );
};

/**
 * All three views use `box`, so they share a minimum size of 48 by 48. The spinner is taken out of
 * the layout, which lets the arrow sit in the middle of it instead of beside it.
 */
const DownloadButtonStyles = createStyleSheet(() => ({
  box: { minWidth: 48, minHeight: 48, alignItems: "center", justifyContent: "center" },
  cloud: { width: { S_0: 25, L_744: 33 } },
  disabled: { opacity: 0.5 },
  spinner: { position: "absolute" },
  arrow: { width: 12 },
}));
