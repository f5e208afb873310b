import { memo } from "react";
import { Text, TouchableOpacity, View } from "react-native";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { PosterType } from "@/core/shared/PosterType";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { EntityPosterWithThumbnailEvent } from "../posters/EntityPosterWithThumbnailEvent";
import { ContentIcon } from "../posters/EntityUI";
import { PosterDifficulty, PosterDuration } from "../posters/PosterLabels";
import { EntityProgressBadge } from "../progress/EntityProgressBadge";
import { QVProgressItem } from "../progress/QVProgressItem";
import { useEntityProgress } from "../progress/useEntityProgress";
import { cellName } from "./cellName";
import { useDetails } from "./useDetails";

interface ListExploreCellProps {
  entity: Entity;
  isFirst?: boolean;
  onPressed?: (tag: MediaTag) => void;
}

/** One card of a carousel. */
export const ListExploreCell = memo(({ entity, isFirst, onPressed }: ListExploreCellProps) => {
  const styles = useStyles(ListExploreCellStyles);
  const progress = useEntityProgress(entity.getTag(true));
  const { poster, openDetails } = useDetails(entity);
  const press = () => {
    openDetails();
    onPressed?.(entity.getTag());
  };

  return (
    <TouchableOpacity
      role="button"
      aria-label={cellName(entity, progress)}
      delayPressIn={APP_CONFIG.app.limits.cell_touch_delay}
      onPress={press}
      style={[styles.card, isFirst && styles.firstCard]}
    >
      <View ref={poster} collapsable={false}>
        <EntityPosterWithThumbnailEvent
          entity={entity}
          type={PosterType.big}
          shape={EmbedResponsiveStyles.SIZE_4_3}
          style={styles.poster}
        >
          <PosterDifficulty entity={entity} />
          <PosterDuration entity={entity} />
        </EntityPosterWithThumbnailEvent>
        {progress.getLearningProgress() > 0 && (
          <QVProgressItem entity={progress} style={styles.progress} />
        )}
        <EntityProgressBadge progress={progress} style={styles.badge} />
      </View>
      <View style={styles.caption}>
        <ContentIcon entity={entity} style={styles.icon} />
        <Text numberOfLines={2} style={styles.title}>
          {entity.getTitle()}
        </Text>
      </View>
    </TouchableOpacity>
  );
});

/** The placeholders of loading cards have the same measures. */
export const ListExploreCellStyles = createStyleSheet(({ colors, fonts }) => ({
  card: {
    width: { S_0: 170, L_744: 220, XXL_1024: 260 },
    marginLeft: { S_0: 6, L_744: 8, XXL_1024: 10 },
  },
  firstCard: { marginLeft: { S_0: 12, L_744: 16, XXL_1024: 20 } },
  poster: { borderRadius: { S_0: 10, L_744: 12 } },
  progress: {
    position: "absolute",
    bottom: { S_0: -3.5, L_744: -5, XXL_1024: -6 },
    height: { S_0: 7, L_744: 10, XXL_1024: 12 },
    marginBottom: 0,
    borderRadius: 6,
    overflow: "hidden",
  },
  badge: {
    position: "absolute",
    bottom: { S_0: 10, L_744: 13, XXL_1024: 16 },
    left: { S_0: 7, L_744: 9, XXL_1024: 11 },
    width: { S_0: 24, L_744: 30, XXL_1024: 36 },
  },
  caption: {
    flexDirection: "row",
    gap: { S_0: 6, L_744: 8 },
    paddingTop: { S_0: 10, L_744: 13, XXL_1024: 16 },
  },
  icon: { width: { S_0: 18, L_744: 22, XXL_1024: 28 } },
  title: {
    flex: 1,
    color: colors.text,
    fontSize: fonts.size.m,
    fontWeight: fonts.weight.semiBold,
  },
}));
