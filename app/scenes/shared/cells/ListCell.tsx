import { memo } from "react";
import { Text, View } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateManager } from "@/core/helpers/DateManager";
import { PosterType } from "@/core/shared/PosterType";
import { RatingStore } from "@/core/stores/RatingStore";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { useStyles, useTheme } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import type { MediaTag } from "@/database/entities/tags";
import { _ } from "@/i18n/_";
import { RecombeeEventSender } from "@/sync/events/RecombeeEventSender";
import { ContentDownloadButton } from "../downloads/ContentDownloadButton";
import { EntityPosterWithThumbnailEvent } from "../posters/EntityPosterWithThumbnailEvent";
import { PosterDuration } from "../posters/PosterLabels";
import { CellEntityProgress } from "../progress/CellEntityProgress";
import { EntityProgressBadge } from "../progress/EntityProgressBadge";
import { ListCellBackgroundProgress } from "../progress/ListCellBackgroundProgress";
import { progressColor } from "../progress/progressColor";
import { useEntityProgress } from "../progress/useEntityProgress";
import { CellCaption } from "./CellCaption";
import { cellName } from "./cellName";
import { EditableCellWrapper } from "./EditableCellWrapper";
import { ListCellStyles } from "./ListCellStyles";
import { RatingItem } from "./RatingItem";
import { useDetails } from "./useDetails";

interface ListCellProps {
  entity: Entity;
  /** Called instead of opening the item's page. */
  onPress?: (tag: MediaTag) => void;
  /** Called after a press has opened the item's page. */
  onPressed?: (tag: MediaTag) => void;
  /** Lets the learner delete the row, with a swipe or while the list is being edited. */
  onDelete?: (tag: MediaTag) => Promise<unknown>;
  isEditing?: boolean;
  isShowDueDate?: boolean;
}

/** A list row for an item. */
export const ListCell = memo((props: ListCellProps) => {
  const { entity, onPress, onPressed, onDelete, isEditing = false, isShowDueDate = false } = props;
  const styles = useStyles(ListCellStyles);
  const progress = useEntityProgress(entity.getTag(true));
  const { poster, openDetails } = useDetails(entity);
  const { textSecondary } = useTheme().colors;
  const informer = EntityInformer.create(entity);
  const isDeletable = !!onDelete && informer.isCanBeRemovedFromList();

  const press = () => {
    const tag = entity.getTag();
    inBackground(RecombeeEventSender.getInstance().send(tag));
    if (onPress) return onPress(tag);
    openDetails();
    onPressed?.(tag);
  };

  const row = (
    <View>
      <Touchable
        role="button"
        aria-label={cellName(entity, progress)}
        disabled={isDeletable && isEditing}
        delayPressIn={APP_CONFIG.app.limits.cell_touch_delay}
        onPress={press}
        style={styles.row}
      >
        <ListCellBackgroundProgress progress={progress} />
        <View style={styles.posterColumn}>
          <View ref={poster} collapsable={false}>
            <EntityPosterWithThumbnailEvent
              entity={entity}
              type={PosterType.big}
              shape={EmbedResponsiveStyles.SIZE_3_2}
              style={styles.poster}
            >
              <PosterDuration entity={entity} />
            </EntityPosterWithThumbnailEvent>
            <EntityProgressBadge progress={progress} style={styles.badge} />
          </View>
        </View>
        <ListCellFacts entity={entity} progress={progress} isShowDueDate={isShowDueDate} />
      </Touchable>
      {informer.isCanBeDownloaded() && (
        <ContentDownloadButton
          entityTag={entity.getTag()}
          color={textSecondary}
          completionView={<QVSvgCheckCircle style={styles.downloaded} />}
          style={styles.download}
        />
      )}
    </View>
  );

  if (!isDeletable) return row;
  return (
    <EditableCellWrapper
      name={entity.getTitle() ?? ""}
      isEditing={isEditing}
      onDelete={() => onDelete(entity.getTag())}
    >
      {row}
    </EditableCellWrapper>
  );
});

interface ListCellFactsProps {
  entity: Entity;
  progress: EntityProgressManager;
  isShowDueDate: boolean;
}

const ListCellFacts = ({ entity, progress, isShowDueDate }: ListCellFactsProps) => {
  const styles = useStyles(ListCellStyles);
  const theme = useTheme();
  const rating = useStore(RatingStore, (state) => state.rating[entity.getTag(true)]);
  const informer = EntityInformer.create(entity);
  // The learner's own flashcard sets only show their progress.
  const isOwnSet = progress.isProgressAllowed() && !entity.getIsOfficial();
  const description = isOwnSet ? "" : informer.getLevelDescription();
  const isWithPercentage = progress.isProgressAllowed() && !informer.isChannelContent();
  const percentage = `${Math.round(progress.getLearningProgress())}%`;

  return (
    <View style={styles.facts}>
      <CellCaption entity={entity} lines={rating?.count ? 2 : 3} style={styles.caption} />
      <View style={styles.course}>
        <CellEntityProgress progress={progress} style={styles.progress} />
      </View>
      <View style={styles.infoLine}>
        <Text numberOfLines={1} style={[styles.info, styles.description]}>
          {description}
        </Text>
        {isWithPercentage && (
          <Text style={[styles.info, styles.whole]}>
            {!!description && " • "}
            <Text style={[styles.percentage, { color: progressColor(progress, theme) }]}>
              {percentage}
            </Text>
          </Text>
        )}
      </View>
      {isShowDueDate && !!entity.due && (
        <Text style={styles.info}>
          {_("Due {0}", new DateManager().getDateFormatted(entity.due))}
        </Text>
      )}
      {!!rating?.count && <RatingItem average={rating.average} count={rating.count} />}
    </View>
  );
};
