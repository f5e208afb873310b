/*
 * Maps an icon type to the matching SVG or image, sized by the shared button styles and colored by
 * the caller.
 */
import { Image } from "expo-image";
import type { ColorValue } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { QVSvgApple } from "../icons/QVSvgApple";
import { QVSvgPlus } from "../icons/QVSvgPlus";
import { useStyles } from "../theme";
import { RBIconType } from "./RBIconType";
import { RoundedButtonStyles } from "./RoundedButtonStyles";

interface RoundedButtonIconProps {
  type: RBIconType;
  color: ColorValue | undefined;
}

export const RoundedButtonIcon = ({ type, color }: RoundedButtonIconProps) => {
  const styles = useStyles(RoundedButtonStyles);

  if (type === RBIconType.APPLE) return <QVSvgApple style={styles.icon} color={color} />;
  if (type === RBIconType.PLUS) return <QVSvgPlus style={styles.icon} color={color} />;
  // An image rather than an SVG component, so it is recolored through `tintColor`. The cast
  // doesn't convert the color.
  if (type === RBIconType.EMAIL) {
    return (
      <Image
        source={IMAGE_ASSETS.ICO_EMAIL}
        style={styles.emailIcon}
        tintColor={color as string}
        contentFit="contain"
      />
    );
  }
  // The remaining types add no element and no margin to the row.
  return null;
};
