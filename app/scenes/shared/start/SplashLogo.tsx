/*
 * Shows the logo that suits the current theme. The caller's style sets the size of the box, and
 * the image is scaled to fit into it without being cropped or distorted.
 */
import { Image } from "expo-image";
import { View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { type Style, useThemeName } from "@/core/ui/theme";

interface SplashLogoProps {
  style: Style;
}

const WHOLE: Style = { width: "100%", height: "100%" };

export const SplashLogo = ({ style }: SplashLogoProps) => {
  const isDark = useThemeName() === "dark";
  return (
    <View style={style}>
      <Image
        source={isDark ? IMAGE_ASSETS.SPLASH_LOGO_DARK : IMAGE_ASSETS.SPLASH_LOGO}
        accessibilityLabel="Qolvera"
        contentFit="contain"
        style={WHOLE}
      />
    </View>
  );
};
