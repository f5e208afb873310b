import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Whether answers in this round are written in Chinese, Japanese or Korean characters. */
export const asksForCharacters = (round?: number): boolean =>
  LanguageFactory.getHelper().isWithHieroglyph() && !new TitlePreparator().isPinyinQuestion(round);
