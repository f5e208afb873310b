import { useState } from "react";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageListController } from "@/languages/LanguageListController";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useLeaving } from "./useLeaving";

/** Lets the learner choose a language. The app switches to it when the page closes. */
export const SettingsLanguagePage = () => {
  const navigator = useAppNavigator();
  const [current] = useState(() => LanguageFactory.getCurrent().code);
  const [chosen, setChosen] = useState(current);

  useLeaving(() => {
    if (chosen === current) return;
    // Changing the language rebuilds all pages, so close the settings first.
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
