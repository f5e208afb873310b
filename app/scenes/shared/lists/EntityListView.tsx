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
  /**
   * The list scrolls to the top when this changes. By default, it is the first entity object, which
   * also changes when the items are loaded again.
   */
  origin?: string;
  /** Rendered above the rows, and scrolls with them. */
  header?: ReactElement;
  isEditing?: boolean;
  footerType?: ListFooterType;
  /** Called near the end of the list, to load more items. */
  onEndReached?: () => void;
  isShowDueDate?: boolean;
  /** Called instead of opening the item's page. */
  onCellPress?: (tag: MediaTag) => void;
  onCellPressed?: (tag: MediaTag) => void;
  onCellDelete?: (tag: MediaTag) => Promise<unknown>;
  /** Whether a row can be deleted. By default, all rows can. */
  isCellDeletable?: (entity: Entity) => boolean;
  /** Whether a row should fade out. */
  isCellDisappearing?: (entity: Entity) => boolean;
  /** Called when a row has faded out, so that it can be removed from `entities`. */
  onCellAnimationCompleted?: (entity: Entity) => void;
}

const { cell_fadeout_delay, cell_fadeout_duration } = ANIMATION_TIMINGS.list;

const keyOf = (entity: Entity) => entity.getTag();

/**
 * A list of items that renders only the rows near the visible ones. Pulling it down syncs the
 * learner's progress. Pass stable functions: otherwise, every row re-renders.
 */
export const EntityListView = (props: EntityListViewProps) => {
  const { entities, isEditing, onCellPress, onCellPressed, onCellDelete, isCellDeletable } = props;
  const { isShowDueDate, isCellDisappearing, onCellAnimationCompleted } = props;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const list = useRef<FlatList<Entity>>(null);

  const { origin = entities[0] } = props;
  const lastOrigin = useRef(origin);
  // Scroll to the top if the list shows other items, but not if more items are added to its end.
  useLayoutEffect(() => {
    // On phones, this effect also runs when the page is uncovered.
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
