import { Pressable, View } from "react-native";
import { useStore } from "zustand";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { RatingStore } from "@/core/stores/RatingStore";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { SVGCloudType } from "@/core/ui/icons/QVSvgCloud";
import { QVSvgDeveloper } from "@/core/ui/icons/QVSvgDeveloper";
import { QVSvgPlus } from "@/core/ui/icons/QVSvgPlus";
import { QVSvgStar } from "@/core/ui/icons/QVSvgStar";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { ContentDownloadButton } from "@/scenes/shared/downloads/ContentDownloadButton";

export interface ContentDetailsHeaderProps {
  entity?: Entity;
  onBackPress: () => void;
  onRatePress: () => void;
  onAddToPress: () => void;
  /** Only developers have it. */
  onDeveloperPress?: () => void;
}

const WHITE = "#fff";
const RATED = "#FCDB3A";

export const ContentDetailsHeader = (props: ContentDetailsHeaderProps) => {
  const { entity, onBackPress, onRatePress, onAddToPress, onDeveloperPress } = props;
  const styles = useStyles(HeaderStyles);
  const { colors } = useTheme();
  const isConnected = useStore(ConnectionStore, ({ connected }) => connected);
  const rating = useStore(RatingStore, (state) => entity && state.rating[entity.getTag(true)]);
  const informer = EntityInformer.create(entity);
  const isRated = Number(rating?.rated) > 0;
  const onlineStarColor = isRated ? RATED : WHITE;

  return (
    <View style={styles.header}>
      <Pressable role="button" aria-label={_("Back")} onPress={onBackPress} style={styles.button}>
        <QVSvgArrow direction="left" color={WHITE} style={styles.arrow} />
      </Pressable>
      <View style={styles.space} />
      {entity && informer.isCanBeDownloaded() && (
        <ContentDownloadButton
          entityTag={entity.getTag()}
          type={SVGCloudType.THICKER}
          color={WHITE}
          completionView={<QVSvgCheckCircle color={colors.success} style={styles.icon} />}
        />
      )}
      {entity && informer.isCanBeRated() && (
        <Pressable
          role="button"
          aria-label={_("Rate")}
          disabled={!isConnected}
          onPress={onRatePress}
          style={styles.button}
        >
          <QVSvgStar
            isFilled={isRated}
            color={isConnected ? onlineStarColor : colors.gray40}
            style={[styles.icon, !isConnected && styles.disabled]}
          />
        </Pressable>
      )}
      {entity && informer.isCanBeAddedToPlaylist() && (
        <Pressable
          role="button"
          aria-label={_("Add to playlist")}
          onPress={onAddToPress}
          style={styles.button}
        >
          <QVSvgPlus color={WHITE} style={styles.icon} />
        </Pressable>
      )}
      {onDeveloperPress && (
        <Pressable
          role="button"
          aria-label="Quiz of developers"
          onPress={onDeveloperPress}
          style={styles.button}
        >
          <QVSvgDeveloper color={WHITE} style={styles.icon} />
        </Pressable>
      )}
    </View>
  );
};

const HeaderStyles = createStyleSheet(() => ({
  header: { flexDirection: "row", alignItems: "center", paddingHorizontal: { S_0: 4, L_744: 16 } },
  space: { flex: 1 },
  button: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  arrow: { width: { S_0: 18, M_390: 22 } },
  icon: { width: { S_0: 22, M_390: 25 } },
  disabled: { opacity: 0.5 },
}));
