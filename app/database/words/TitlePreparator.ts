import { StringHelper } from "@/core/helpers/StringHelper";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { DefinitionType } from "../definitions/DefinitionType";
import type { WordType } from "./WordType";

type WrittenForms = Partial<Pick<WordType, "simplified" | "traditional">>;
type Word = WrittenForms & Partial<Pick<WordType, "pinyin">>;
type SentenceWord = Word & Partial<Pick<WordType, "noSpace">>;
type LinguisticNames = Partial<
  Pick<DefinitionType, "quantity" | "gender" | "partOfSpeech" | "tense" | "style" | "person">
>;

/** Opening punctuation marks in languages without spaces. */
const OPENING_CHARACTERS = /^[“‘「『《〈（【]/;

const PINYIN_ROUNDS: readonly number[] = QUIZ_CONSTANTS.PINYIN_ROUNDS_NUMBERS;

/** Decides how words are written. Use it to show a word, and also to compare an answer with it. */
export class TitlePreparator {
  isUseSimplified(): boolean {
    return (
      LanguageFactory.getHelper().isChinese() &&
      !SettingsFactory.displaySettings().isUseTraditional()
    );
  }

  /** Whether this round of a quiz asks for the transcription. */
  isPinyinQuestion(round = 0): boolean {
    return PINYIN_ROUNDS.includes(round);
  }

  getDefinitionTitle(definition: Word | null | undefined, round?: number): string {
    const pinyin = this.isPinyinQuestion(round) ? definition?.pinyin : undefined;
    return pinyin?.trim() ?? this.getWrittenForm(definition);
  }

  getWordTitle(word: Word | null | undefined, round?: number): string {
    if (!this.isPinyinQuestion(round)) return this.getWrittenForm(word).trim();
    return word?.pinyin?.trim() || (word?.traditional ?? "").trim();
  }

  getGluedSentence(
    sentence: { words?: readonly Word[] } | null | undefined,
    separator = " ",
    round?: number,
  ): string {
    const words = sentence?.words ?? [];
    return words
      .map((word) => this.getWordTitle(word, round))
      .join(separator)
      .trim();
  }

  /** Joins words with the correct spacing: "C'était tard." and not "C' était tard .". */
  getWrittenSentence(words: readonly SentenceWord[]): string {
    const written = words.map(
      (word, index) =>
        this.getWordTitle(word) + (this.isNextClose(word, words[index + 1]) ? "" : " "),
    );
    return written.join("").trim();
  }

  /**
   * Whether there is no space between the two words. Only real punctuation counts: "Mr." contains a
   * period, but needs a space before it.
   */
  isNextClose(word: SentenceWord, next?: Word): boolean {
    const title = this.getWordTitle(word);
    const nextTitle = next?.traditional ?? "";
    return (
      Boolean(word.noSpace) ||
      (StringHelper.isRightNoSpacePunctuation(title) && StringHelper.isPunctuation(title)) ||
      (StringHelper.isLeftNoSpacePunctuation(nextTitle) && StringHelper.isPunctuation(nextTitle))
    );
  }

  /**
   * Whether a punctuation mark belongs to the next word. The same mark can differ between
   * languages: “ opens a quotation in English, and closes it in German.
   */
  isOpening(mark: SentenceWord, before?: SentenceWord): boolean {
    const title = this.getWordTitle(mark);
    if (StringHelper.isRightNoSpacePunctuation(title)) return true;
    if (LanguageFactory.getHelper().isWithTranscription()) return OPENING_CHARACTERS.test(title);
    return Boolean(mark.noSpace && before && !before.noSpace);
  }

  isWordIgnored(word: Word | null | undefined, round?: number): boolean {
    return StringHelper.isPunctuation(this.getWordTitle(word, round));
  }

  getDefinitionInfoList(definition: LinguisticNames, withBrackets = true): string[] {
    const { quantity, gender, partOfSpeech, tense, style, person } = definition;
    return [quantity, gender, partOfSpeech, tense, style, person]
      .filter((name) => Boolean(name))
      .map((name) => (withBrackets ? `(${name})` : String(name)));
  }

  getDefinitionInfo(definition: LinguisticNames | null | undefined, withBrackets = true): string {
    if (!definition) return "";
    return this.getDefinitionInfoList(definition, withBrackets).join(withBrackets ? "" : " ");
  }

  private getWrittenForm(word: WrittenForms | null | undefined): string {
    return (this.isUseSimplified() ? word?.simplified : word?.traditional) ?? "";
  }
}
