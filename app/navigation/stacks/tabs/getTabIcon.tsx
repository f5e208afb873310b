/*
 * Draws the icon of a tab, chosen by its route name. The profile route shows the current user's
 * picture, and other routes show an SVG icon from a map, with a fallback for names that the map
 * lacks. An active SVG icon changes its colour, while an active profile tab shows a scaled-down
 * picture on a round ground.
 */
import { Image } from "expo-image";
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "zustand";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { PAGES } from "@/core/routes/PAGES";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgContent } from "@/core/ui/icons/QVSvgContent";
import { QVSvgExplore } from "@/core/ui/icons/QVSvgExplore";
import { QVSvgHome } from "@/core/ui/icons/QVSvgHome";
import { QVSvgSearch } from "@/core/ui/icons/QVSvgSearch";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import { useStyles, useTheme } from "@/core/ui/theme";
import type { Language } from "@/i18n/Language";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";

/**
 * The profile route needs no entry, because `getTabIcon` handles it before the lookup. A route
 * without an entry gets `QVSvgContent`.
 */
const ICONS: Readonly<Record<string, ComponentType<IconProps>>> = {
  [PAGES.COURSES.INDEX]: QVSvgHome,
  [PAGES.EXPLORE.INDEX]: QVSvgExplore,
  [PAGES.SEARCH.INDEX]: QVSvgSearch,
};

interface TabIconProps {
  Icon: ComponentType<IconProps>;
  isActive: boolean;
}

const TabIcon = ({ Icon, isActive }: TabIconProps) => {
  const styles = useStyles(RootNavigationStyles);
  const { colors } = useTheme();
  return <Icon style={styles.tabIcon} color={isActive ? colors.menu : colors.gray80} />;
};

/**
 * A plain function that calls no hooks itself, so it can be called outside of rendering. The hooks
 * run in the components whose elements it returns.
 */
export const getTabIcon = (routeName: string, isActive: boolean, language: Language) =>
  routeName === PAGES.PROFILE ? (
    <ProfileTabIcon isActive={isActive} language={language} />
  ) : (
    <TabIcon Icon={ICONS[routeName] ?? QVSvgContent} isActive={isActive} />
  );

interface ProfileTabIconProps {
  isActive: boolean;
  language: Language;
}

const ProfileTabIcon = ({ isActive, language }: ProfileTabIconProps) => {
  const { tabIconImage, tabIconImageSettings } = useStyles(RootNavigationStyles);
  // Only the id is selected, so other changes to the user don't render the icon again.
  const userId = useStore(CurrentUserStore, (state) => state.id);

  // The branches have different component types, so React mounts a new picture whenever the tab
  // becomes active or inactive. `Number()` needs a plain width in the style: a value such as "50%"
  // would become NaN.
  return isActive ? (
    <UserPosterWithShell userId={userId} language={language} size={Number(tabIconImage.width)} />
  ) : (
    <UserPoster
      userId={userId}
      language={language}
      imageStyle={tabIconImage}
      placeholderColor={tabIconImageSettings.color}
    />
  );
};

interface UserPosterWithShellProps {
  language: Language;
  /**
   * Width and height of the ground. It also serves as the corner radius, which is more than half
   * the side and so gives a full circle.
   */
  size: number;
  /** Size of the picture relative to `size`. */
  scale?: number;
  userId: number;
}

/** The user's picture on a round background. */
const UserPosterWithShell = ({
  language,
  size,
  scale = 0.65,
  userId,
}: UserPosterWithShellProps) => (
  <View style={{ width: size, height: size, alignItems: "center", justifyContent: "center" }}>
    <Image
      source={IMAGE_ASSETS.BG_USER_CIRCLE}
      aria-hidden
      style={[StyleSheet.absoluteFill, { borderRadius: size }]}
    />
    <UserPoster
      userId={userId}
      language={language}
      imageStyle={{ width: size * scale, height: size * scale, borderRadius: size }}
    />
  </View>
);
