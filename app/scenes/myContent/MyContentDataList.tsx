/*
 * Shows one section of the learner's content as a full list that can be filtered and edited. The
 * outer component reads the route and draws the header; the inner one loads the entities for the
 * current progress filter and level, and loads them again when a reload flag changes. Presses and
 * deletions go from the list to the queue, the navigator or the delete manager. The editing state
 * is shared with the header button through a global store.
 */
import { useCallback, useEffect } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { DeleteManager } from "@/catalogue/myContent/DeleteManager";
import {
  isRemovable,
  MyContentController,
  type MyContentSection,
} from "@/catalogue/myContent/MyContentController";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { PAGES } from "@/core/routes/PAGES";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { BarButtonEdit, BarButtonFilter } from "@/scenes/shared/headers/BarButton";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { CONTENT_FILTER_CONFIG } from "@/scenes/shared/lists/CONTENT_FILTER_CONFIG";
import { EntityListView } from "@/scenes/shared/lists/EntityListView";
import { ExploreListSkeleton } from "@/scenes/shared/lists/ExploreListSkeleton";
import { ProgressFilter } from "@/scenes/shared/lists/FilterView";
import { NoContentView } from "@/scenes/shared/lists/NoContentView";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

const HEADER_BUTTONS = {
  component: (
    <View style={{ flexDirection: "row", paddingRight: 16 }}>
      <BarButtonEdit />
      <BarButtonFilter config={CONTENT_FILTER_CONFIG.MyContent} />
    </View>
  ),
};

/** All items of one section of My Content. */
export const MyContentDataList = () => {
  const styles = useStyles(MyContentDataListStyles);
  const navigator = useAppNavigator<typeof PAGES.MY_CONTENT.LIST>();
  // Without a type there is nothing to load, so only the header and the filter are shown.
  const type = navigator.getRouteParam("type");
  return (
    <View style={styles.page}>
      <NavigationHeader
        title={navigator.getRouteParam("title") ?? ""}
        rightButton={HEADER_BUTTONS}
      />
      <ProgressFilter />
      {type && <MyContentDataListCore type={type} />}
    </View>
  );
};

/**
 * A separate component, so that its hooks run only once the type is known. It shows the list, the
 * empty view, the failure or the skeleton, depending on how far the load has come.
 */
const MyContentDataListCore = ({ type }: { type: MyContentSection }) => {
  const navigator = useAppNavigator();
  const progress = useStore(ExploreFilterStore, ({ filters }) => filters.progress);
  const level = useStore(CurrentUserStore, (state) => state.level);
  // Editing is ended only in the cleanup of the effect below and not on mount, because the
  // overview page may switch it on just before it opens this list. The cleanup also runs when the
  // page unmounts.
  const { isEditing, setIsEditing } = useStore(ListEditingStore);
  // Loads the list again after edits and syncs. A sync may change the IDs of flashcard sets and
  // playlists.
  const reloadFlags = useStore(MyContentSectionsStore, ({ sections }) => sections);
  // The origin is made from the same values as the query, so it describes the entities it comes
  // with, even if the filter has changed since. At level 3 it ends in "_3". A reload after an edit
  // leaves it unchanged.
  const load = async () => ({
    origin: `${progress}_${level}`,
    entities: await new MyContentController(progress, level).loadSection(type),
  });
  const list = useLoaded(load, [progress, level, reloadFlags], LogTag.EXPLORE);
  const { value, failure, reload } = list;
  // biome-ignore lint/correctness/useExhaustiveDependencies: ends editing when the filters change
  useEffect(() => () => setIsEditing(false), [progress, level, setIsEditing]);

  // Used only for the section of playlists, whose cells open a page of their own. Other sections
  // pass undefined for this handler.
  const openPlaylist = useCallback(
    (tag: MediaTag) => void navigator.go(PAGES.MY_CONTENT.PLAYLIST_ENTITY, { tag }),
    [navigator],
  );
  // Gives the whole loaded list to the queue, not just the pressed item, and ends editing first.
  const onCellPressed = useStableCallback(() => {
    setIsEditing(false);
    new EntityListQueueManager().prepareListQueueManager(value?.entities ?? []);
  });
  // Returns the promise of the deletion to the list, so the list can see whether it failed. The
  // type is needed because deleting means something different in each section.
  const deleteItem = useCallback(
    (tag: MediaTag) => new DeleteManager().deleteEntityFromList(type, tag),
    [type],
  );
  // Decides for each entity, because a section can contain some items that can be removed and
  // others that can't.
  const isDeletable = useCallback((entity: Entity) => isRemovable(type, entity), [type]);

  // The value is checked before the failure, so entities that are present are shown even if there
  // is a failure as well.
  if (value?.entities.length) {
    return (
      <EntityListView
        {...value}
        isEditing={isEditing}
        onCellPress={type === ExploreSectionDataType.MY_PLAYLISTS ? openPlaylist : undefined}
        onCellPressed={onCellPressed}
        onCellDelete={deleteItem}
        isCellDeletable={isDeletable}
      />
    );
  }
  // The load succeeded but found nothing, for example because no item matches the filter. The
  // button leads back.
  if (value) return <NoContentView onPress={() => navigator.back()} />;
  if (failure) return <FailureMessage failure={failure} reload={reload} />;
  // Neither a value nor a failure yet, so the load is still running.
  return (
    <DelayRender>
      <ExploreListSkeleton />
    </DelayRender>
  );
};

const MyContentDataListStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
