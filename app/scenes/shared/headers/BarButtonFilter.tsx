/*
 * Shows a header button that opens the filter page and hands it `config` as the filters to offer.
 */
import { PAGES } from "@/core/routes/PAGES";
import type { FilterSettingType } from "@/core/shared/contentFilters";
import { QVSvgFilter } from "@/core/ui/icons/QVSvgFilter";
import { useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "../navigation/useAppNavigator";
import { BarButton } from "./BarButton";

interface BarButtonFilterProps {
  /** What the learner can filter by; without anything there is no button. */
  config: readonly FilterSettingType[];
}

export const BarButtonFilter = ({ config }: BarButtonFilterProps) => {
  const { colors } = useTheme();
  const navigator = useAppNavigator();
  // Stays after the hooks, which React needs in the same order in each render, also when `config`
  // changes between empty and filled.
  if (config.length === 0) return null;

  return (
    <BarButton
      name={_("Filter")}
      Icon={QVSvgFilter}
      color={colors.text}
      onPress={() => navigator.go(PAGES.MODAL.CONTENT_FILTER, { filters: config })}
    />
  );
};
