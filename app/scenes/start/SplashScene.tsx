import { View } from "react-native";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";
import { SplashLogo } from "./SplashLogo";

const SplashSceneStyles = createStyleSheet((theme) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.background,
  },
  logo: { width: 250, height: 250, ...shadowMixin(10, { theme, opacity: 0.15 }) },
}));

export const SplashScene = () => {
  const styles = useStyles(SplashSceneStyles);
  return (
    <View style={styles.page}>
      <SplashLogo style={styles.logo} />
    </View>
  );
};
