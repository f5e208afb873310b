import { View } from "react-native";
import { useStore } from "zustand";
import {
  MyContentController,
  type MyContentSection,
} from "@/catalogue/myContent/MyContentController";
import { ListQueueManager } from "@/catalogue/queue/ListQueueManager";
import { PAGES } from "@/core/routes/PAGES";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { MediaTag } from "@/database/entities/tags";
import { BarButtonFilter } from "../shared/headers/BarButton";
import { useSameFunction } from "../shared/hooks/useSameFunction";
import { CONTENT_FILTER_CONFIG } from "../shared/lists/CONTENT_FILTER_CONFIG";
import { EntityListView } from "../shared/lists/EntityListView";
import { ExploreListSkeleton } from "../shared/lists/ExploreListSkeleton";
import { ProgressFilter } from "../shared/lists/FilterView";
import { NoContentView } from "../shared/lists/NoContentView";
import { AfterAWhile } from "../shared/loading/AfterAWhile";
import { FailureMessage } from "../shared/loading/PageMessage";
import { useLoaded } from "../shared/loading/useLoaded";
import { useAppNavigator } from "../shared/navigation/useAppNavigator";

const HEADER_BUTTONS = {
  component: (
    <View style={{ paddingRight: 16 }}>
      <BarButtonFilter config={CONTENT_FILTER_CONFIG.MyContent} />
    </View>
  ),
};

/** All items of one section of My Content. */
export const MyContentDataList = () => {
  const styles = useStyles(MyContentDataListStyles);
  const navigator = useAppNavigator<typeof PAGES.MY_CONTENT.LIST>();
  const type = navigator.getRouteParam("type");
  return (
    <View style={styles.page}>
      <NavigationHeader
        title={navigator.getRouteParam("title") ?? ""}
        rightButton={HEADER_BUTTONS}
      />
      <ProgressFilter />
      {type && <SectionRows type={type} />}
    </View>
  );
};

const SectionRows = ({ type }: { type: MyContentSection }) => {
  const navigator = useAppNavigator();
  const progress = useStore(ExploreFilterStore, ({ filters }) => filters.progress);
  const level = useStore(CurrentUserStore, (state) => state.level);
  const load = () => new MyContentController(progress, level).loadSection(type);
  const { value: entities, failure, reload } = useLoaded(load, [progress, level], LogTag.EXPLORE);

  const openPlaylist = useSameFunction((tag: MediaTag) =>
    navigator.go(PAGES.MY_CONTENT.PLAYLIST_ENTITY, { tag }),
  );
  const fillQueue = useSameFunction(
    () => void ListQueueManager.getInstance().setQueueOfEntities(entities ?? []),
  );

  if (entities?.length) {
    return (
      <EntityListView
        entities={entities}
        onCellPress={type === ExploreSectionDataType.MY_PLAYLISTS ? openPlaylist : undefined}
        onCellPressed={fillQueue}
      />
    );
  }
  if (entities) return <NoContentView onPress={() => navigator.back()} />;
  if (failure) return <FailureMessage failure={failure} reload={reload} />;
  return (
    <AfterAWhile>
      <ExploreListSkeleton />
    </AfterAWhile>
  );
};

const MyContentDataListStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
