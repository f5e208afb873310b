/*
 * Draws the start page, from which users go on to the sign-up or the login. Opening it runs
 * beginAnew, which marks the first page as drawn, reports an event and starts clearing leftovers.
 * Normal presses lead to the regular pages; long presses lead to the fast ones, but only with
 * developer tools present. The theme chooses the images, and a short window puts the logo and the
 * picture side by side.
 */
import { Image } from "expo-image";
import { useEffect } from "react";
import { ScrollView, Text, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { inBackground } from "@/api/inBackground";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import { DevTools } from "@/core/developer/DevTools";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { PAGES } from "@/core/routes/PAGES";
import { FirstPageStore } from "@/core/stores/FirstPageStore";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles, useThemeName } from "@/core/ui/theme";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { TextWithLink } from "./TextWithLink";

/** Runs when the page opens. Clears the data of a learner who wasn't signed out properly. */
function beginAnew(): void {
  // This is called from an effect, so the first render of the page is already committed when the
  // flag is set.
  FirstPageStore.setState({ isDrawn: true });
  // The event is handed over before the clearing begins. Neither is awaited, so the page stays
  // usable in the meantime.
  inBackground(EventSenderFactory.getEventsCollector().sendEvent("Viewed Post-Install Screen"));
  AuthManager.getInstance();
  void AuthFactory.getLogoutManager().clearRemains();
}

/** The first page for users who aren't signed in. It is always in English. */
export const WelcomePage = () => {
  const styles = useStyles(WelcomePageStyles);
  const isShort = useIsShortWindow();
  const isDark = useThemeName() === "dark";
  const navigator = useAppNavigator();
  // The empty list means once per mount. Coming back to a page that is still mounted doesn't clear
  // anything again.
  useEffect(beginAnew, []);

  // Called during the render with a page, it returns the handler for the long press. Both buttons
  // share it, so they follow the same condition.
  const forDevelopers =
    (page: typeof PAGES.AUTH.FAST_LOGIN | typeof PAGES.AUTH.FAST_SIGNUP) => () => {
      // Checked at the time of the press and not during the render, so the page needn't render
      // again when the developer tools change. Without them, the handler ends here, with no haptic
      // feedback and no navigation.
      if (!DevTools.getCurrent()) return;
      HapticAction.go(HapticType.LIGHT);
      navigator.go(page);
    };

  return (
    <View style={styles.page}>
      <DeepLinkingService />
      <Image
        source={isDark ? IMAGE_ASSETS.WELCOME_MAIN_DARK : IMAGE_ASSETS.WELCOME_MAIN}
        aria-hidden
        contentFit="fill"
        style={styles.background}
      />
      <SafeAreaView style={styles.safeArea}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={[styles.column, isShort && styles.shortColumn]}>
            <View style={[styles.pictures, isShort && styles.sideBySide]}>
              <Image
                source={isDark ? IMAGE_ASSETS.PRIMARY_LOGO_DARK : IMAGE_ASSETS.PRIMARY_LOGO}
                accessibilityLabel="Qolvera"
                contentFit="contain"
                contentPosition={isShort ? "center" : "bottom"}
                style={[styles.logo, isShort && styles.beside]}
              />
              <Image
                source={IMAGE_ASSETS.WELCOME_IMAGE}
                aria-hidden
                contentFit="contain"
                contentPosition={isShort ? "center" : "top"}
                style={[styles.picture, isShort && styles.beside]}
              />
            </View>
            <Text role="heading" style={styles.title}>
              Learn a language from videos you like
            </Text>
            <RoundedButton
              title="Get Started"
              onPress={() => navigator.go(PAGES.AUTH.SIGNUP)}
              onLongPress={forDevelopers(PAGES.AUTH.FAST_SIGNUP)}
              style={styles.button}
            />
            <TextWithLink
              text="Have an account?"
              link="Login"
              onPress={() => navigator.go(PAGES.AUTH.LOGIN)}
              onLongPress={forDevelopers(PAGES.AUTH.FAST_LOGIN)}
            />
          </View>
        </ScrollView>
      </SafeAreaView>
    </View>
  );
};

/**
 * Shared by the column and the picture, so the picture can be as wide as the column. Changing a
 * width here changes both.
 */
const COLUMN_WIDTH = { S_0: 300, M_390: 350, L_744: 470, XXL_1024: 650 };

/**
 * The styles for short windows come later in the style arrays and so override the normal ones.
 * Stacked, the logo and the picture grow 4 to 5: of 180 spare units of height, the logo gets 80
 * and the picture 100. In a row, growing would change their widths instead, so beside sets it to
 * 0. The row then needs 200 + 12 + 200 = 412, which fits into the 600 of shortColumn.
 */
const WelcomePageStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  background: { position: "absolute", inset: 0 },
  safeArea: { flex: 1 },
  content: { flexGrow: 1, alignItems: "center", paddingVertical: 12 },
  column: { flexGrow: 1, maxWidth: COLUMN_WIDTH, alignItems: "center", gap: 12 },
  shortColumn: { maxWidth: 600 },
  // The logo and the picture share the height that the text and the buttons leave.
  pictures: { flexGrow: 1, minHeight: 90, alignItems: "center", gap: 12 },
  sideBySide: { flexDirection: "row", alignItems: "stretch" },
  logo: { flexGrow: 4, width: { S_0: 175, L_744: 200, XXL_1024: 320 } },
  picture: { flexGrow: 5, width: COLUMN_WIDTH },
  beside: { flexGrow: 0, width: 200 },
  title: {
    color: colors.text,
    fontSize: { S_0: 24, XXL_1024: 34 },
    fontWeight: fonts.weight.bold,
    textAlign: "center",
    marginVertical: 8,
  },
  button: { width: { S_0: 280, M_390: 320, L_744: 430, XXL_1024: 580 } },
}));
