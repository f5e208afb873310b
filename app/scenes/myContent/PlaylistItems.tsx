/*
 * Shows the items of a playlist and fills the playback queue from it. One fetcher supplies both
 * the pages for scrolling and the SQL builder for queries that don't depend on what has been
 * loaded so far. Pages are merged into `items`, which edits on other pages and deletions here then
 * shrink. Both the play button and a press on an item build the queue from the SQL builder, not
 * from `items`.
 */
import { useCallback, useState } from "react";
import { useStore } from "zustand";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { loadEntities } from "@/catalogue/lists/loadEntities";
import { PlaylistManager } from "@/catalogue/playlists/PlaylistManager";
import { PlaylistsItemsFetcher } from "@/catalogue/playlists/PlaylistsItemsFetcher";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { PAGES } from "@/core/routes/PAGES";
import type { ContentFilterProgress, ContentFilterType } from "@/core/shared/contentFilters";
import { LogTag } from "@/core/shared/LogTag";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import type { PlaylistType } from "@/database/playlists/PlaylistType";
import { PlayerStarterManager } from "@/player/PlayerStarterManager";
import { EntityListView } from "@/scenes/shared/lists/EntityListView";
import { ExploreListSkeleton } from "@/scenes/shared/lists/ExploreListSkeleton";
import { NoContentView } from "@/scenes/shared/lists/NoContentView";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaylistPlayButton } from "./PlaylistPlayButton";

interface PlaylistItemsProps {
  playlist: PlaylistType["id" | "uuid"];
  contentType: ContentFilterType;
  progress: ContentFilterProgress;
}

/**
 * The items of a playlist. More are loaded as the learner scrolls. If the filters change, give the
 * component a new `key`.
 */
export const PlaylistItems = ({ playlist, contentType, progress }: PlaylistItemsProps) => {
  const navigator = useAppNavigator();
  const isEditing = useStore(ListEditingStore, (state) => state.isEditing);
  // Created once per mount, so later values of the props don't reach it. `getNext` takes no
  // argument: the fetcher itself keeps track of which page comes next, and a second fetcher would
  // start over.
  const [fetcher] = useState(() => new PlaylistsItemsFetcher(playlist, contentType, progress));
  const [items, setItems] = useState<readonly Entity[]>([]);
  const loadPage = async () => {
    const page = await fetcher.getNext();
    // Scrolling and `followEdits` can both load a page, so the update builds on the newest list
    // rather than on the `items` of this render. With A, B, C shown and a page of D, A, the result
    // is A, B, C, D: a repeated tag keeps its first place but takes the newer object.
    setItems((shown) => withoutRepeats([...shown, ...page]));
  };
  const { isLoading, failure, reload: loadNext } = useLoaded(loadPage, [], LogTag.EXPLORE);
  const reloadFlag = useStore(MyContentSectionsStore, ({ sections }) => sections.playlists);
  // Keeps the flag's value from the first render, so that `followEdits` does nothing when the page
  // opens.
  const [firstFlag] = useState(reloadFlag);
  // Updates the list when items have been added or removed on other pages.
  const followEdits = async () => {
    if (reloadFlag === firstFlag) return;
    // The query returns new objects, so items are compared by tag, not by reference.
    const left = new Set((await loadEntities(fetcher.getSQLBuilder())).map(tagOf));
    // This step only removes items. Added ones come in through the page loaded next.
    setItems((shown) => shown.filter((item) => left.has(tagOf(item))));
    await loadPage();
  };
  // The result is ignored, so a failed update leaves the list on the screen instead of the failure
  // message.
  useLoaded(followEdits, [reloadFlag], LogTag.EXPLORE);

  const fillQueue = useCallback(async () => {
    const all = await loadEntities(fetcher.getSQLBuilder());
    return new EntityListQueueManager().prepareListQueueManager(all);
  }, [fetcher]);
  const onItemPressed = useCallback(() => inBackground(fillQueue(), [LogTag.EXPLORE]), [fillQueue]);
  const play = async () => {
    const first = (await fillQueue()).getNextPlayableEntityTag();
    // Filling the queue takes time. If the learner has left the page meanwhile, nothing may open
    // on top of the new one.
    if (!navigator.isInFront()) return;
    if (first) return new PlayerStarterManager(navigator.setAnchor()).start(first);
    // There is no video or audio to play, so open the first flashcard set instead.
    if (items[0]) navigator.go(PAGES.CONTENT.STACK, { tag: items[0].getTag(true) });
  };
  const onPlay = () =>
    void play().catch((error) => new ErrorManager(error).log([LogTag.PLAYER]).showToUser());

  const deleteItem = useCallback(
    async (tag: MediaTag) => {
      // The item leaves the list only after the deletion has succeeded. If it throws, the item
      // stays visible.
      await new PlaylistManager().deletePlaylistItem(playlist, tag);
      setItems((shown) => shown.filter((item) => item.getTag() !== tag));
    },
    [playlist],
  );

  if (failure !== undefined) return <FailureMessage failure={failure} reload={loadNext} />;
  if (items.length > 0) {
    return (
      <EntityListView
        entities={items}
        header={<PlaylistPlayButton onPress={onPlay} />}
        isEditing={isEditing}
        onEndReached={loadNext}
        onCellPressed={onItemPressed}
        onCellDelete={deleteItem}
      />
    );
  }
  // Reached only with an empty list, which includes the case that the learner has just deleted the
  // last item. While further pages load, the branch above keeps the list on the screen.
  if (!isLoading) return <NoContentView onPress={() => navigator.back()} />;
  return (
    <DelayRender>
      <ExploreListSkeleton />
    </DelayRender>
  );
};

const tagOf = (item: Entity) => item.getTag();

/**
 * Removes duplicates: an item that is added again while the list is loading moves to the end of the
 * playlist, and may be loaded twice.
 */
const withoutRepeats = (items: readonly Entity[]) => [
  ...new Map(items.map((item) => [tagOf(item), item])).values(),
];
