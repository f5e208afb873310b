import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { SplashLogo } from "@/scenes/shared/start/SplashLogo";

const SplashSceneStyles = createStyleSheet((theme) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.background,
  },
  // `drop-shadow` follows the outline of the logo. A normal shadow would have the shape of its box.
  logo: { width: 250, height: 250, filter: `drop-shadow(0px 4px 8px ${theme.colors.shadow}33)` },
}));

export const SplashScene = () => {
  const styles = useStyles(SplashSceneStyles);
  return (
    <View style={styles.page}>
      <SplashLogo style={styles.logo} />
    </View>
  );
};
