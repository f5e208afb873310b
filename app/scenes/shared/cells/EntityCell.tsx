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
import { ProgressStatusLabel } from "../progress/ProgressStatusLabel";
import { QVProgressItem } from "../progress/QVProgressItem";
import { useEntityProgress } from "../progress/useEntityProgress";
import { cellName } from "./cellName";
import { useDetails } from "./useDetails";

interface EntityCellProps {
  entity: Entity;
  onPressed?: (tag: MediaTag, parentCourseId?: number) => void;
}

/** An item of a course: a large picture, and beside it what the learner has reached. */
export const EntityCell = memo(({ entity, onPressed }: EntityCellProps) => {
  const styles = useStyles(EntityCellStyles);
  const progress = useEntityProgress(entity.getTag(true));
  const { poster, openDetails } = useDetails(entity);
  const { parentCourseId } = entity;
  const isStarted = progress.isProgressAllowed() && progress.getLearningProgress() > 0;
  const press = () => {
    openDetails({ parentCourseId });
    onPressed?.(entity.getTag(), parentCourseId);
  };

  return (
    <TouchableOpacity
      role="button"
      aria-label={cellName(entity, progress)}
      delayPressIn={APP_CONFIG.app.limits.cell_touch_delay}
      onPress={press}
      style={styles.cell}
    >
      <View ref={poster} collapsable={false} style={styles.poster}>
        <EntityPosterWithThumbnailEvent
          entity={entity}
          type={PosterType.big}
          shape={EmbedResponsiveStyles.SIZE_4_3}
          style={styles.picture}
        >
          <PosterDifficulty entity={entity} />
          <PosterDuration entity={entity} />
        </EntityPosterWithThumbnailEvent>
        <EntityProgressBadge progress={progress} style={styles.badge} />
      </View>
      <View style={styles.facts}>
        <View style={styles.caption}>
          <ContentIcon entity={entity} style={styles.icon} />
          <Text numberOfLines={2} style={styles.title}>
            {entity.getTitle()}
          </Text>
        </View>
        {isStarted && !progress.isLearned() && (
          <QVProgressItem entity={progress} style={styles.progress} />
        )}
        <ProgressStatusLabel status={progress.getStatus()} />
      </View>
    </TouchableOpacity>
  );
});

const EntityCellStyles = createStyleSheet(({ colors, fonts }) => ({
  cell: {
    flexDirection: "row",
    alignItems: "center",
    gap: { S_0: 14, L_744: 20, XXL_1024: 26 },
  },
  poster: { width: { S_0: 148, L_744: 210, XXL_1024: 260 } },
  picture: { borderRadius: { S_0: 10, L_744: 12 } },
  badge: {
    position: "absolute",
    bottom: { S_0: 7, L_744: 9, XXL_1024: 11 },
    left: { S_0: 7, L_744: 9, XXL_1024: 11 },
    width: { S_0: 24, L_744: 30, XXL_1024: 36 },
  },
  facts: { flex: 1, gap: { S_0: 10, L_744: 14 } },
  caption: { flexDirection: "row", gap: { S_0: 6, L_744: 8 } },
  icon: { width: { S_0: 18, L_744: 22, XXL_1024: 28 } },
  title: {
    flex: 1,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
  progress: { height: { S_0: 7, L_744: 9, XXL_1024: 12 }, marginBottom: 0, borderRadius: 6 },
}));
