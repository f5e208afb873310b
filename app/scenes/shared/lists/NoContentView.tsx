import { PAGES } from "@/core/routes/PAGES";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { _ } from "@/i18n/_";
import { PageMessage } from "../loading/PageMessage";
import { useAppNavigator } from "../navigation/useAppNavigator";

/**
 * Shown instead of an empty list. Its button opens Explore and resets the filters, because they may
 * be the reason why the list is empty.
 */
export const NoContentView = ({ onPress }: { onPress?: () => void }) => {
  const navigator = useAppNavigator();
  const explore = () => {
    ExploreFilterStore.getState().resetFilters();
    // Navigating to Explore when it is already open would re-render all tabs.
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
