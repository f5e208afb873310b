import { type ReactElement, useCallback, useLayoutEffect, useRef, useState } from "react";
import { FlatList } from "react-native";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { ListCell } from "../cells/ListCell";
import { ListFooter, type ListFooterType } from "./ListFooter";

interface EntityListViewProps {
  entities: readonly Entity[];
  /** For lists that load again after an edit: only when this changes do they begin at their top. */
  origin?: string;
  /** Scrolls with the rows. */
  header?: ReactElement;
  isEditing?: boolean;
  footerType?: ListFooterType;
  /** Loads more, if there is more. */
  onEndReached?: () => void;
  isShowDueDate?: boolean;
  /** Stable functions, or else all rows are drawn again. */
  onCellPress?: (tag: MediaTag) => void;
  onCellPressed?: (tag: MediaTag) => void;
  onCellDelete?: (tag: MediaTag) => Promise<unknown>;
  /** Tells which rows can be deleted; all, if it isn't given. */
  isCellDeletable?: (entity: Entity) => boolean;
  /** Tells which rows fade out. */
  isCellDisappearing?: (entity: Entity) => boolean;
  /** Such a row can't be seen any more: time to take it out of the list. */
  onCellAnimationCompleted?: (entity: Entity) => void;
}

const { cell_fadeout_delay, cell_fadeout_duration } = ANIMATION_TIMINGS.list;

const keyOf = (entity: Entity) => entity.getTag();

/** Items below each other, however many there are. Pulling it down brings the learner's progress. */
export const EntityListView = (props: EntityListViewProps) => {
  const { entities, isEditing, onCellPress, onCellPressed, onCellDelete, isCellDeletable } = props;
  const { isShowDueDate, isCellDisappearing, onCellAnimationCompleted } = props;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const list = useRef<FlatList<Entity>>(null);

  const { origin = entities[0] } = props;
  const lastOrigin = useRef(origin);
  // Other items begin at their top; more of the same leave the learner where they are.
  useLayoutEffect(() => {
    // On phones it runs again whenever the list comes back from behind other pages.
    if (lastOrigin.current === origin) return;
    lastOrigin.current = origin;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [origin]);

  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await SynchronizeManager.getInstance().sync(SyncSpot.QUIZ_COMPLETED);
    } finally {
      setIsRefreshing(false);
    }
  };

  const drawRow = useCallback(
    ({ item }: { item: Entity }) => {
      const cell = (
        <ListCell
          key={item.getTag()}
          entity={item}
          isShowDueDate={isShowDueDate}
          isEditing={isEditing}
          onPress={onCellPress}
          onPressed={onCellPressed}
          onDelete={!isCellDeletable || isCellDeletable(item) ? onCellDelete : undefined}
        />
      );
      if (!isCellDisappearing) return cell;
      return (
        <AnimationFadeInOut
          key={item.getTag()}
          isFadeOut
          isEnabled={isCellDisappearing(item)}
          delay={cell_fadeout_delay}
          duration={cell_fadeout_duration}
          completion={() => onCellAnimationCompleted?.(item)}
        >
          {cell}
        </AnimationFadeInOut>
      );
    },
    [
      isShowDueDate,
      isEditing,
      onCellPress,
      onCellPressed,
      onCellDelete,
      isCellDeletable,
      isCellDisappearing,
      onCellAnimationCompleted,
    ],
  );

  return (
    <FlatList
      ref={list}
      data={entities}
      keyExtractor={keyOf}
      renderItem={drawRow}
      initialNumToRender={8}
      windowSize={7}
      ListHeaderComponent={props.header}
      ListFooterComponent={props.footerType ? <ListFooter type={props.footerType} /> : undefined}
      onEndReached={props.onEndReached}
      refreshing={isRefreshing}
      onRefresh={refresh}
    />
  );
};
