/*
 * Renders the back arrow of a header, which calls `onPress` if given and otherwise the function
 * from `useGoBack`.
 */
import { TouchableOpacity } from "react-native";
import { _ } from "@/i18n/_";
import { QVSvgArrow } from "../icons/QVSvgArrow";
import { useStyles } from "../theme";
import { NavigationHeaderStyles } from "./NavigationHeaderStyles";
import { useGoBack } from "./useGoBack";

interface HeaderBackButtonProps {
  /** Takes the place of going back. */
  onPress?: () => void;
  /**
   * Blocks the press and switches the arrow to the disabled colour.
   */
  disabled?: boolean;
}

export const HeaderBackButton = ({ onPress, disabled = false }: HeaderBackButtonProps) => {
  const styles = useStyles(NavigationHeaderStyles);
  // Hooks must run on every render, so this is called even if `onPress` replaces its result.
  const goBack = useGoBack();
  const color = disabled ? styles.backButtonTitleDisabled : styles.backButtonTitle;

  return (
    <TouchableOpacity
      role="button"
      aria-label={_("Back")}
      disabled={disabled}
      onPress={() => (onPress ?? goBack)()}
      style={styles.backButton}
    >
      <QVSvgArrow direction="left" style={[styles.backButtonIcon, color]} />
    </TouchableOpacity>
  );
};
