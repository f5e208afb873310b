import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { LanguageFactory } from "@/i18n/LanguageFactory";

const tellBrowser = () => {
  const { locale } = LanguageFactory.getCurrent();
  // The same one, told again, would make it style the whole page anew.
  if (document.documentElement.lang !== locale) document.documentElement.lang = locale;
};

/**
 * Browsers choose the voice of their screen reader by it, and the form of Chinese and Japanese
 * characters. Another language always comes with another page.
 */
export const usePageLanguage = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    tellBrowser();
    return navigation.addListener("state", tellBrowser);
  }, [navigation]);
};
