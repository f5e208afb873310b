/*
 * Gives each type of search section its heading. Pages pass these texts through the _ function
 * while rendering.
 */
import { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import { uiText } from "@/i18n/uiText";

export const SEARCH_TITLES: Readonly<Record<SearchSectionType, string>> = {
  [SearchSectionType.WORD]: uiText("Words / Phrases"),
  [SearchSectionType.CONTENT_TITLE]: uiText("Content by title"),
  [SearchSectionType.CONTENT_GRAMMAR]: uiText("Content by grammar / vocab points"),
};
