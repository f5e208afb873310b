/*
 * Shows a header button that opens the settings, with an optional second action for a long press.
 */
import { PAGES } from "@/core/routes/PAGES";
import { QVSvgSettings } from "@/core/ui/icons/QVSvgSettings";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "../navigation/useAppNavigator";
import { BarButton } from "./BarButton";
import { RootNavigationStyles } from "./RootNavigationStyles";

interface BarButtonSettingsProps {
  onLongPress?: () => void;
}

export const BarButtonSettings = ({ onLongPress }: BarButtonSettingsProps) => {
  // Needed just for `headerItemRight`, which `BarButton` applies after its own style, so it wins
  // where both set the same property.
  const styles = useStyles(RootNavigationStyles);
  const navigator = useAppNavigator();
  return (
    <BarButton
      name={_("Settings")}
      Icon={QVSvgSettings}
      style={styles.headerItemRight}
      onPress={() => navigator.go(PAGES.SETTINGS.STACK)}
      onLongPress={onLongPress}
    />
  );
};
