import { ActivityIndicator, View } from "react-native";
import { useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { OpenElsewhere } from "@/scenes/shared/loader/OpenElsewhere";

export const WaitingView = () => {
  const { centeredLoader } = useStyles(RootNavigationStyles);
  const { colors } = useTheme();

  return (
    <View style={centeredLoader}>
      <ActivityIndicator
        accessibilityLabel={_("Loading")}
        size="large"
        color={colors.primarySupport}
      />
      <OpenElsewhere />
    </View>
  );
};
