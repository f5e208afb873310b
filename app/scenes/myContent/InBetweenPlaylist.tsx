/*
 * Turns the tag from the route into a title and a stable key, and hands the key to the item list
 * together with the current filters. The title and the key are loaded once, while the items follow
 * the filters. Editing is switched on in the header through a global store, which is reset when
 * the page closes.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { FAVORITES_ID } from "@/catalogue/playlists/PlaylistManager";
import type { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { idOfTag } from "@/database/entities/tags";
import { _ } from "@/i18n/_";
import { BarButtonEdit } from "@/scenes/shared/headers/BarButton";
import { ContentTypeFilter, ProgressFilter } from "@/scenes/shared/lists/FilterView";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaylistItems } from "./PlaylistItems";

/**
 * Outside the component, so the header gets the same object on each render.
 */
const EDIT_BUTTON = {
  component: (
    <View style={{ paddingRight: 16 }}>
      <BarButtonEdit />
    </View>
  ),
};

/**
 * Loads the title and the key of a playlist. The key is the UUID, because a sync may change the ID
 * while the page is open. If the playlist no longer exists, the key is empty.
 */
const loadPlaylist = async (tag: string) => {
  const playlist = (await EntityCreator.getByTag(tag))?.playlist;
  // The favorites are checked first and keep their fixed ID as the key. For other playlists the
  // UUID is used: a row with ID 3 and UUID "A" gives "A".
  const key = idOfTag(tag) === FAVORITES_ID ? FAVORITES_ID : (playlist?.uuid ?? "");
  // An empty title gets the fallback too, which `??` would let through.
  return { key, title: playlist?.title || _("Playlist") };
};

/** The page of a playlist, or of the favorites. */
export const InBetweenPlaylist = () => {
  const styles = useStyles(InBetweenPlaylistStyles);
  const tag = useAppNavigator<typeof PAGES.MY_CONTENT.PLAYLIST_ENTITY>().getRouteParam("tag") ?? "";
  // Both values are part of the list's `key`, so a change of either one mounts a new list instead
  // of updating the old one.
  const { contentType, progress } = useStore(ExploreFilterStore, ({ filters }) => filters);
  // The filters aren't dependencies, because the title and the key don't depend on them.
  const { value, failure, reload } = useLoaded(() => loadPlaylist(tag), [], LogTag.EXPLORE);
  // The effect does nothing on mount and only cleans up. Without it, the next list that reads the
  // store would open in editing mode.
  useEffect(() => () => ListEditingStore.getState().setIsEditing(false), []);

  return (
    <View style={styles.page}>
      <NavigationHeader title={value?.title} rightButton={EDIT_BUTTON} />
      <ProgressFilter />
      <ContentTypeFilter />
      {value && (
        <PlaylistItems
          key={`${contentType} ${progress}`}
          playlist={value.key}
          contentType={contentType}
          progress={progress}
        />
      )}
      {failure !== undefined && <FailureMessage failure={failure} reload={reload} />}
    </View>
  );
};

const InBetweenPlaylistStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
