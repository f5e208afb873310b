/*
 * Makes the label of a tab. `getTabTitle` only wraps the component, so that the theme hook runs
 * during rendering and not in a plain call. The title comes in untranslated.
 */
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";

interface TabTitleProps {
  isActive: boolean;
  title: string;
}

const TabTitle = ({ isActive, title }: TabTitleProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <FittedText text={_(title)} style={[styles.tabTitle, isActive && styles.tabTitleActive]} />
  );
};

export const getTabTitle = (isActive: boolean, title: string) => (
  <TabTitle isActive={isActive} title={title} />
);
