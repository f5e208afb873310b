import { View } from "react-native";
import type { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { _ } from "@/i18n/_";
import { useLoaded } from "../shared/loading/useLoaded";
import { useAppNavigator } from "../shared/navigation/useAppNavigator";

/** One playlist of the learner's. */
export const InBetweenPlaylist = () => {
  const styles = useStyles(PlaylistStyles);
  const tag = useAppNavigator<typeof PAGES.MY_CONTENT.PLAYLIST_ENTITY>().getRouteParam("tag") ?? "";
  const { value, isLoading } = useLoaded(() => EntityCreator.getByTag(tag), [tag], LogTag.EXPLORE);
  return (
    <View style={styles.page}>
      <NavigationHeader title={isLoading ? "" : (value?.getTitle() ?? _("Playlist"))} />
    </View>
  );
};

const PlaylistStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
