/*
 * Draws the back arrow with its label and touch area, and leaves it to the caller what a press
 * does.
 */
import { type ColorValue, type StyleProp, TouchableOpacity, type ViewStyle } from "react-native";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "./RootNavigationStyles";

interface ButtonBackProps {
  /**
   * Without it, the arrow has the color of the other header items.
   */
  color?: ColorValue;
  /**
   * Without it, the arrow is still shown, but a press does nothing.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const ButtonBack = ({ color, onPress, style }: ButtonBackProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <TouchableOpacity
      role="button"
      aria-label={_("Back")}
      onPress={onPress}
      style={[styles.backButtonContainer, style]}
    >
      <QVSvgArrow
        direction="left"
        color={color ?? styles.headerItem.color}
        style={styles.headerBack}
      />
    </TouchableOpacity>
  );
};
