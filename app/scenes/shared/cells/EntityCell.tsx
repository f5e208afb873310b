import { memo } from "react";
import { View } from "react-native";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { EntityProgressBadge } from "../progress/EntityProgressBadge";
import { ProgressStatusLabel } from "../progress/ProgressStatusLabel";
import { QVProgressItem } from "../progress/QVProgressItem";
import { useEntityProgress } from "../progress/useEntityProgress";
import { CardPoster } from "./CardPoster";
import { CellCaption } from "./CellCaption";
import { cellName } from "./cellName";
import { useDetails } from "./useDetails";

interface EntityCellProps {
  entity: Entity;
  onPressed?: (tag: MediaTag, parentCourseId?: number) => void;
}

/** An item of a course: a large picture with the learner's progress next to it. */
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
    <Touchable
      role="button"
      aria-label={cellName(entity, progress)}
      delayPressIn={APP_CONFIG.app.limits.cell_touch_delay}
      onPress={press}
      style={styles.cell}
    >
      <View ref={poster} collapsable={false} style={styles.poster}>
        {/* No color for the difficulty, because it is the same for all items of a course. */}
        <CardPoster entity={entity} isLevelColored={false} style={styles.picture} />
        <EntityProgressBadge progress={progress} style={styles.badge} />
      </View>
      <View style={styles.facts}>
        <CellCaption entity={entity} />
        {isStarted && !progress.isLearned() && (
          <QVProgressItem entity={progress} style={styles.progress} />
        )}
        <ProgressStatusLabel status={progress.getStatus()} />
      </View>
    </Touchable>
  );
});

const EntityCellStyles = createStyleSheet(() => ({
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
  progress: { height: { S_0: 7, L_744: 9, XXL_1024: 12 }, marginBottom: 0, borderRadius: 6 },
}));
