import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { type ExploreChoices, ExploreController } from "@/catalogue/explore/ExploreController";
import { LogTag } from "@/core/shared/LogTag";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { ListSectionsStore } from "@/core/stores/reloadFlags";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BarButtonFilter } from "../shared/headers/BarButtonFilter";
import { InfoBar } from "../shared/headers/InfoBar";
import { CONTENT_FILTER_CONFIG } from "../shared/lists/CONTENT_FILTER_CONFIG";
import { ExploreSkeleton } from "../shared/lists/ExploreSkeleton";
import { NoContentView } from "../shared/lists/NoContentView";
import { FailureMessage } from "../shared/loading/PageMessage";
import { useLoaded } from "../shared/loading/useLoaded";
import { ExploreFeed } from "./ExploreFeed";
import { useExploreChoices } from "./useExploreChoices";

/** All that there is to learn from, what the learner follows first. */
export const ExplorePage = () => {
  const styles = useStyles(ExplorePageStyles);
  const choices = useExploreChoices();
  // Those that the learner follows change together with the filter.
  useStore(ExploreFilterStore, ({ filters }) => filters);
  const followed = [
    GenresLoader.getSubscribedIDs("topic"),
    GenresLoader.getSubscribedIDs("format"),
  ];

  return (
    <SafeAreaView edges={["top"]} style={styles.page}>
      <InfoBar>
        <BarButtonFilter config={CONTENT_FILTER_CONFIG.Explore} />
      </InfoBar>
      {/* Other choices begin at the top; news from the server leave the learner where they are. */}
      <LoadedFeed key={JSON.stringify([choices, followed])} choices={choices} />
    </SafeAreaView>
  );
};

const LoadedFeed = ({ choices }: { choices: ExploreChoices }) => {
  const reloadFlag = useStore(ListSectionsStore, ({ sections }) => sections.explore);
  const load = () => new ExploreController(choices).loadAllSections();
  const { value: sections, failure, reload } = useLoaded(load, [reloadFlag], LogTag.EXPLORE);

  if (sections?.length) return <ExploreFeed sections={sections} />;
  if (failure) return <FailureMessage failure={failure} reload={reload} />;
  return sections ? <NoContentView /> : <ExploreSkeleton />;
};

const ExplorePageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
