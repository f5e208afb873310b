/*
 * Shows one section of the Explore page as a full list with a header and filters. The route says
 * which section to load, and the stored filters and level say how. A change of those choices or of
 * the reload flag starts another load, and the result decides between rows, an empty page, a
 * failure message and a skeleton.
 */
import { useCallback } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { ExploreController } from "@/catalogue/explore/ExploreController";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import type { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { ListSectionsStore } from "@/core/stores/reloadFlags";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButton";
import { CONTENT_FILTER_CONFIG } from "@/scenes/shared/lists/CONTENT_FILTER_CONFIG";
import { EntityListView } from "@/scenes/shared/lists/EntityListView";
import { ExploreListSkeleton } from "@/scenes/shared/lists/ExploreListSkeleton";
import { ProgressFilter } from "@/scenes/shared/lists/FilterView";
import { NoContentView } from "@/scenes/shared/lists/NoContentView";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useExploreChoices } from "./useExploreChoices";

/**
 * Built once, outside the component, so the header gets the same object at every render.
 */
const FILTER_BUTTON = {
  component: (
    <View style={{ paddingRight: 16 }}>
      <BarButtonFilter config={CONTENT_FILTER_CONFIG.ExploreList} />
    </View>
  ),
};

/** All items of one section of the Explore page. */
export const ExploreDataList = () => {
  const styles = useStyles(ExploreDataListStyles);
  const navigator = useAppNavigator<typeof PAGES.EXPLORE.LIST>();
  // A section opened for a topic or format may come with only its object, whose name then serves
  // as the title.
  const title = navigator.getRouteParam("title") ?? navigator.getRouteParam("object")?.name;
  return (
    <View style={styles.page}>
      <NavigationHeader title={title} rightButton={FILTER_BUTTON} />
      <ProgressFilter />
      <SectionRows />
    </View>
  );
};

/**
 * A component of its own, so that a load re-renders the rows but not the header and the filter
 * above them.
 */
const SectionRows = () => {
  const navigator = useAppNavigator<typeof PAGES.EXPLORE.LIST>();
  const choices = useExploreChoices();
  // Loads the list again after a sync, which may have removed items.
  const reloadFlag = useStore(ListSectionsStore, ({ sections }) => sections.explore);
  const load = async () => {
    const type = navigator.getRouteParam("type");
    const id = navigator.getRouteParam("object")?.id;
    // Without a type in the route there is nothing to load, and the empty result leads to the "no
    // content" page rather than to a failure.
    const entities = type ? await new ExploreController(choices).loadSection(type, id) : [];
    // The choices travel with the entities as text, so the origin always describes the filters
    // that this very result was loaded with.
    return { entities, origin: JSON.stringify(choices) };
  };
  // The choices can be compared by identity because useExploreChoices returns the same object
  // until a filter or the level changes. A fresh object at each render would start a load each
  // time.
  const { value, failure, reload } = useLoaded(load, [choices, reloadFlag], LogTag.EXPLORE);
  // Queues the whole loaded list, not just the pressed item, and changes only when a new result
  // arrives.
  const fillQueue = useCallback(
    () => new EntityListQueueManager().prepareListQueueManager(value?.entities ?? []),
    [value],
  );

  // The order of these checks matters: a loaded value wins over a failure, so rows that are
  // present stay on screen if both are set. Zero entities fall through to the next line.
  if (value?.entities.length) return <EntityListView {...value} onCellPressed={fillQueue} />;
  if (value) return <NoContentView onPress={() => navigator.back()} />;
  if (failure) return <FailureMessage failure={failure} reload={reload} />;
  return (
    <DelayRender>
      <ExploreListSkeleton />
    </DelayRender>
  );
};

const ExploreDataListStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
