import { useEffect, useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { QVSvgEdit } from "@/core/ui/icons/QVSvgEdit";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { BarButton } from "@/scenes/shared/headers/BarButton";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { contactUs } from "@/scenes/shared/links/contactUs";
import { SettingsFormStyles } from "./SettingsFormStyles";

const WAIT = 1000;

export const SettingsHelpPage = () => {
  const styles = useStyles(SettingsFormStyles);
  const { headerItemRight } = useStyles(RootNavigationStyles);
  const [isWaiting, setIsWaiting] = useState(true);

  useEffect(() => {
    const timer = timers.after(WAIT, () => setIsWaiting(false));
    return () => timers.cancel(timer);
  }, []);

  const editButton = (
    <BarButton
      name={_("Contact Us")}
      Icon={QVSvgEdit}
      color={styles.headerItem.color}
      onPress={contactUs}
      style={headerItemRight}
    />
  );
  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.container}>
      <NavigationHeader title={_("Help")} rightButton={{ component: editButton }} />
      <View style={styles.centered}>
        {isWaiting ? (
          <ActivityIndicator size="large" accessibilityLabel={_("Loading")} />
        ) : (
          <LinkButton title={_("Contact Us")} onPress={contactUs} />
        )}
      </View>
    </SafeAreaView>
  );
};
