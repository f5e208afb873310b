import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { LanguageFactory } from "@/i18n/LanguageFactory";

export const tellPageLanguage = () => {
  const { locale } = LanguageFactory.getCurrent();
  // Setting the same language again would make the browser recalculate the styles of the whole
  // page.
  if (document.documentElement.lang !== locale) document.documentElement.lang = locale;
};

/**
 * Sets the `lang` of the web page, by which browsers choose the voice of screen readers and the
 * shape of Chinese and Japanese characters. It is updated whenever the learner navigates. The
 * sign-up also changes the language within a page, so it calls `tellPageLanguage` itself.
 */
export const usePageLanguage = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    tellPageLanguage();
    return navigation.addListener("state", tellPageLanguage);
  }, [navigation]);
};
