import { useEffect } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { type ExploreChoices, ExploreController } from "@/catalogue/explore/ExploreController";
import { LogTag } from "@/core/shared/LogTag";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { FirstPageStore } from "@/core/stores/FirstPageStore";
import { ListSectionsStore } from "@/core/stores/reloadFlags";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButton";
import { InfoBar } from "@/scenes/shared/headers/InfoBar";
import { useFrozenWhileCovered } from "@/scenes/shared/hooks/useFocusedEffect";
import { CONTENT_FILTER_CONFIG } from "@/scenes/shared/lists/CONTENT_FILTER_CONFIG";
import { NoContentView } from "@/scenes/shared/lists/NoContentView";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { ExploreFeed } from "./ExploreFeed";
import { useExploreChoices } from "./useExploreChoices";

/**
 * Shows the items in sections: first the newest items, then the topics and formats that the learner
 * follows, then everything else.
 */
export const ExplorePage = () => {
  const styles = useStyles(ExplorePageStyles);
  const choices = useExploreChoices();
  // Only used to re-render: the topics and formats below change together with the filters.
  useStore(ExploreFilterStore, ({ filters }) => filters);
  const shown = useFrozenWhileCovered({
    choices,
    topics: GenresLoader.getSubscribedIDs("topic"),
    formats: GenresLoader.getSubscribedIDs("format"),
  });

  return (
    <SafeAreaView edges={["top"]} style={styles.page}>
      <InfoBar>
        <BarButtonFilter config={CONTENT_FILTER_CONFIG.Explore} />
      </InfoBar>
      {/* New filters scroll back to the top, but a sync doesn't. */}
      <LoadedFeed key={JSON.stringify(shown)} choices={shown.choices} />
    </SafeAreaView>
  );
};

const LoadedFeed = ({ choices }: { choices: ExploreChoices }) => {
  const reloadFlag = useStore(ListSectionsStore, ({ sections }) => sections.explore);
  const controller = new ExploreController(choices);
  const first = useLoaded(() => controller.loadFirstSection(), [reloadFlag], LogTag.EXPLORE);
  // Wait for the first section before loading all sections, which takes ten times as long.
  const isTurnOfAll = Boolean(first.value) || !first.isLoading;
  const loadAll = async () => (isTurnOfAll ? controller.loadAllSections(first.value) : undefined);
  const all = useLoaded(loadAll, [isTurnOfAll, first.value], LogTag.EXPLORE);
  const isLoaded = Boolean(all.value ?? all.failure);
  useEffect(() => {
    if (isLoaded) FirstPageStore.setState({ isDrawn: true });
  }, [isLoaded]);

  if (all.failure && !all.value)
    return <FailureMessage failure={all.failure} reload={all.reload} />;
  if (all.value?.length === 0) return <NoContentView />;
  const sections = all.value ?? (first.value ? [first.value] : []);
  return <ExploreFeed sections={sections} isLoading={!all.value} />;
};

const ExplorePageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
