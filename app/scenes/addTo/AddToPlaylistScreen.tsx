/*
 * Takes a tag from the route and gives AddToScreen a function that builds the playlists for it.
 * The page opens even without the parameter.
 */
import { playlistsFor } from "@/catalogue/addTo/addToLists";
import type { PAGES } from "@/core/routes/PAGES";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { AddToScreen } from "./AddToScreen";

export const AddToPlaylistScreen = () => {
  const tag = useAppNavigator<typeof PAGES.CONTENT.ADD_TO_PLAYLIST>().getRouteParam("tag") ?? "";
  return <AddToScreen title={_("Add to playlist")} createLists={() => playlistsFor(tag)} />;
};
