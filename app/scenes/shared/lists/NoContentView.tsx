import { PAGES } from "@/core/routes/PAGES";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { _ } from "@/i18n/_";
import { PageMessage } from "../loading/PageMessage";
import { useAppNavigator } from "../navigation/useAppNavigator";

/** Where a list is empty: perhaps only for what the learner has filtered out. */
export const NoContentView = ({ onPress }: { onPress?: () => void }) => {
  const navigator = useAppNavigator();
  const explore = () => {
    ExploreFilterStore.getState().resetFilters();
    // Moving to where the learner is already would draw the whole frame of the tabs anew.
    if (navigator.getCurrentName() !== PAGES.EXPLORE.STACK) navigator.go(PAGES.EXPLORE.INDEX);
    onPress?.();
  };
  return (
    <PageMessage
      title={_("NO CONTENT")}
      text={_("You can find new content in the Explore section")}
      button={{ title: _("Explore"), onPress: explore }}
    />
  );
};
