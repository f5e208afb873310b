import { useState } from "react";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageListController } from "@/languages/LanguageListController";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useLeaving } from "./useLeaving";

/** The choice counts when the page is left. */
export const SettingsLanguagePage = () => {
  const navigator = useAppNavigator();
  const [current] = useState(() => LanguageFactory.getCurrent().code);
  const [chosen, setChosen] = useState(current);

  useLeaving(() => {
    if (chosen === current) return;
    // Another language builds all pages anew: none of the settings stays open.
    navigator.closeStack();
    void new LanguageListController(navigator).changeLanguage(chosen);
  });

  const rows = LanguageFactory.getConfigList().map(({ code, name }) => ({
    title: name,
    selected: code === chosen,
    onPress: () => setChosen(code),
  }));
  return <SettingsPageLayout title={_("Language")} data={[{ headerTitle: " ", data: rows }]} />;
};
