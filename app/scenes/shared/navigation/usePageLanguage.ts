import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { LanguageFactory } from "@/i18n/LanguageFactory";

export const tellPageLanguage = () => {
  const { locale } = LanguageFactory.getCurrent();
  // The same one, told again, would make it style the whole page anew.
  if (document.documentElement.lang !== locale) document.documentElement.lang = locale;
};

/**
 * Browsers choose the voice of their screen reader by it, and the form of Chinese and Japanese
 * characters. Another language comes with another page, but for the pages of the sign-up.
 */
export const usePageLanguage = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    tellPageLanguage();
    return navigation.addListener("state", tellPageLanguage);
  }, [navigation]);
};
