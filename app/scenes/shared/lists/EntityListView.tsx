import { type ReactElement, useCallback, useLayoutEffect, useRef, useState } from "react";
import { FlatList } from "react-native";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { ListCell } from "../cells/ListCell";

interface EntityListViewProps {
  entities: readonly Entity[];
  /** For lists that load again after an edit: only when this changes do they begin at their top. */
  origin?: string;
  /** Scrolls with the rows. */
  header?: ReactElement;
  isEditing?: boolean;
  /** Loads more, if there is more. */
  onEndReached?: () => void;
  /** Stable functions, or else all rows are drawn again. */
  onCellPress?: (tag: MediaTag) => void;
  onCellPressed?: (tag: MediaTag) => void;
  onCellDelete?: (tag: MediaTag) => Promise<unknown>;
  /** Tells which rows can be deleted; all, if it isn't given. */
  isCellDeletable?: (entity: Entity) => boolean;
}

const keyOf = (entity: Entity) => entity.getTag();

/** Items below each other, however many there are. Pulling it down brings the learner's progress. */
export const EntityListView = (props: EntityListViewProps) => {
  const { entities, isEditing, onCellPress, onCellPressed, onCellDelete, isCellDeletable } = props;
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
    ({ item }: { item: Entity }) => (
      <ListCell
        key={item.getTag()}
        entity={item}
        isEditing={isEditing}
        onPress={onCellPress}
        onPressed={onCellPressed}
        onDelete={!isCellDeletable || isCellDeletable(item) ? onCellDelete : undefined}
      />
    ),
    [isEditing, onCellPress, onCellPressed, onCellDelete, isCellDeletable],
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
      onEndReached={props.onEndReached}
      refreshing={isRefreshing}
      onRefresh={refresh}
    />
  );
};
