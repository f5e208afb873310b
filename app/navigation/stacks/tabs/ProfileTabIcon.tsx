/*
 * Draws the learner's picture as the icon of the profile tab, with a shell around it while the tab
 * is active. Both variants take their size from the same style.
 */
import { useStore } from "zustand";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import { useStyles } from "@/core/ui/theme";
import type { Language } from "@/i18n/Language";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { UserPosterWithShell } from "./UserPosterWithShell";

interface ProfileTabIconProps {
  isActive: boolean;
  language: Language;
}

export const ProfileTabIcon = ({ isActive, language }: ProfileTabIconProps) => {
  const { tabIconImage, tabIconImageSettings } = useStyles(RootNavigationStyles);
  // Selects just the id, so other changes to the user don't render the icon again.
  const userId = useStore(CurrentUserStore, (state) => state.id);

  // The shell takes a plain number as its size, so the style's width is converted.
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
