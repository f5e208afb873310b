/*
 * Shows the placeholder in place of the profile and puts a settings button into the bar.
 */
import { useLayoutEffect } from "react";
import { BarButtonSettings } from "@/scenes/shared/headers/BarButtonSettings";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaceholderPage } from "./PlaceholderPage";

export const ProfilePlaceholder = () => {
  const navigator = useAppNavigator();
  // A layout effect runs before the screen is painted.
  useLayoutEffect(() => void navigator.options.setRight(() => <BarButtonSettings />), [navigator]);
  // Null means no header, whereas undefined would bring the default one.
  return <PlaceholderPage header={null} />;
};
