import { uiText } from "./uiText";

export interface LanguageType {
  /** Name of the pair, in the learner's own language. */
  name: string;
  /** Code of the language to learn, a hyphen, and the code of the learner's own language. */
  code: string;
  /** Language tag for speech, such as "es-ES". */
  BCP47: string;
  /**
   * English name of the language to learn. This field and those below are missing for English
   * speakers.
   */
  baseName?: string;
  localeCode?: string;
  /** English name of the learner's language. */
  localeName?: string;
  shortTitle?: string;
}

const forEnglishSpeakers = (active: string, name: string, BCP47: string): LanguageType => ({
  name,
  code: `${active}-en`,
  BCP47,
});

const englishFor = (
  localeCode: string,
  localeName: string,
  shortTitle: string,
  name: string,
): LanguageType => ({
  name,
  code: `en-${localeCode}`,
  BCP47: "en-US",
  baseName: "English",
  localeCode,
  localeName,
  shortTitle,
});

/** All language pairs, in the order in which learners see them. */
export const LANGUAGE_CONFIG_LIST: readonly LanguageType[] = [
  forEnglishSpeakers("es", "Spanish", "es-ES"),
  forEnglishSpeakers("en", "English", "en-US"),
  forEnglishSpeakers("fr", "French", "fr-FR"),
  forEnglishSpeakers("zh", "Chinese", "zh-CN"),
  forEnglishSpeakers("de", "German", "de-DE"),
  forEnglishSpeakers("ja", "Japanese", "ja-JP"),
  forEnglishSpeakers("ru", "Russian", "ru-RU"),
  forEnglishSpeakers("it", "Italian", "it-IT"),
  forEnglishSpeakers("ko", "Korean", "ko-KR"),
  forEnglishSpeakers("pt", "Portuguese", "pt-BR"),
  englishFor("ja", uiText("Japanese"), "英語", "英語 (日本語話者用)"),
  englishFor("ko", uiText("Korean"), "영어", "영어 (한국어 사용자용)"),
  englishFor("es", uiText("Spanish"), "Inglés", "Inglés (para hispanohablantes)"),
  englishFor("pt", uiText("Portuguese"), "Inglês", "Inglês (para falantes de português)"),
  englishFor("zh", uiText("Chinese"), "英语", "英语 (中文使用者)"),
  englishFor("it", uiText("Italian"), "Inglese", "Inglese (per studenti di madrelingua italiana)"),
  englishFor("ru", uiText("Russian"), "Английский", "Английский (для русскоговорящих)"),
];
