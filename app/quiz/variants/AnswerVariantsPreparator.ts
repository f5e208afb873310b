import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { StringHelper } from "@/core/helpers/StringHelper";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizMaterial } from "../plan/QuizMaterial";
import type { AnswerVariants, AnswerVariantType, WordVariants } from "./AnswerVariants";
import { WrongAnswers } from "./WrongAnswers";

const RANDOM_DEFINITIONS_COUNT = 3;
const RANDOM_CAPTIONS_COUNT = 6;
const RANDOM_WORDS_COUNT = 10;
const MOST_SENTENCES_TRIED = 9;
/**
 * How many words are enough to find similar ones. Each question searches all of them, so more would
 * be slower.
 */
export const MOST_DEFINITIONS = 300;
/** How much the length of a similar word may differ from that of the right word. */
const LENGTH_DIFFERENCE = { ofLetters: 2, ofCharacters: 0 };

/**
 * Two captions count as the same answer if they have the same sentence, or if their translations
 * only differ in punctuation or capitals, such as "Thank you." and "thank you!"
 */
const identifyCaption = ({ hash, translation }: CaptionType) => [
  hash,
  StringHelper.prepareFormattedString(translation),
];

/** Finds wrong answers that look like the right one. */
export class AnswerVariantsPreparator implements AnswerVariants {
  private definitions: readonly DefinitionType[] = [];
  private captions: readonly CaptionType[] = [];
  private sentences: readonly (readonly WordType[])[] = [];
  private anyWords: readonly WordType[] = [];
  private readonly titles = new TitlePreparator();

  /**
   * Prepares wrong answers from the words and sentences of the quiz. Random ones from the database
   * are only added if there are too few, because picking them is slow.
   */
  async load({ definitions, captions }: QuizMaterial): Promise<void> {
    this.definitions = ArrayHelper.randomElements(definitions, MOST_DEFINITIONS);
    this.captions = captions;
    this.sentences = captions.flatMap(({ words }) => (words?.length ? [words] : []));
    // Compares the words instead of counting them: a quiz can contain the same word several times.
    if (!WrongAnswers.isEnough(this.definitions, (one) => this.identifyDefinition(one))) {
      const others = await new DefinitionsFetcher().fetchRandom(RANDOM_DEFINITIONS_COUNT);
      this.definitions = [...definitions, ...others];
    }
    if (captions.length > 0 && !WrongAnswers.isEnough(captions, identifyCaption)) {
      const others = await new CaptionsFetcher().fetchRandomCaptions(RANDOM_CAPTIONS_COUNT);
      this.captions = [...captions, ...others];
      this.anyWords = await new WordsFetcher().fetchRandomWords(RANDOM_WORDS_COUNT);
    }
  }

  getDefinitionSelectVariants({ definition, round }: QuizEventType): AnswerVariantType[] {
    if (!definition) return [];
    const toVariant = (one: DefinitionType): AnswerVariantType => ({
      id: one.id,
      title: this.titles.getDefinitionTitle(one, round),
      audioId: one.audioId,
      audioTitle: this.titles.getDefinitionTitle(one),
      correct: one === definition,
    });
    const all = [definition, ...this.findSimilarDefinitions(definition, round)];
    return ArrayHelper.shuffleArray(all.map(toVariant));
  }

  getCaptionSelectVariants(caption?: CaptionType): AnswerVariantType[] {
    if (!caption) return [];
    const wrong = new WrongAnswers(identifyCaption, caption);
    wrong.add(ArrayHelper.shuffleArray(this.captions));
    const toVariant = (one: CaptionType): AnswerVariantType => ({
      id: one.id,
      title: one.translation,
      audioId: one.audioId,
      audioTitle: one.translation,
      correct: one === caption,
    });
    return ArrayHelper.shuffleArray([caption, ...wrong.items].map(toVariant));
  }

  getCaptionWordsComposeVariants({ caption, round }: QuizEventType): WordVariants[] {
    const words = caption?.words ?? [];
    return words.map((word) => {
      if (this.titles.isWordIgnored(word)) return { items: [] };
      const wrong = this.findWrongWords(word, words, round);
      const right = { ...this.toWordVariant(word, round), id: word.definitionId ?? word.id };
      const items = [
        { ...right, correct: true },
        ...wrong.map((one) => ({ ...this.toWordVariant(one, round), correct: false })),
      ];
      return { items: ArrayHelper.shuffleArray(items) };
    });
  }

  /**
   * Returns wrong answers. Prefers words with the same part of speech and a similar length, then
   * other words with a similar length.
   */
  private findSimilarDefinitions(definition: DefinitionType, round: number): DefinitionType[] {
    const titleOf = (one: DefinitionType) => this.titles.getDefinitionTitle(one, round);
    const { ofLetters, ofCharacters } = LENGTH_DIFFERENCE;
    const mostDifferent = LanguageFactory.getHelper().isWithHieroglyph() ? ofCharacters : ofLetters;
    const rightLength = titleOf(definition).length;
    const isSameLength = (one: DefinitionType) =>
      Math.abs(titleOf(one).length - rightLength) <= mostDifferent;
    const isSameKind = (one: DefinitionType) =>
      isSameLength(one) && (one.partOfSpeech ?? null) === (definition.partOfSpeech ?? null);
    const candidates = ArrayHelper.shuffleArray(this.definitions);
    return new WrongAnswers((one) => this.identifyDefinition(one, round), definition)
      .add(candidates, isSameKind)
      .add(candidates, isSameLength)
      .add(candidates).items;
  }

  /**
   * Two words count as the same answer if they are written the same, or if they have the same
   * translation and grammatical form. Questions show both, as in "(feminine) the".
   */
  private identifyDefinition(definition: DefinitionType, round?: number) {
    const { translation } = definition;
    const title = this.titles.getDefinitionTitle(definition, round).toLowerCase();
    const form = this.titles.getDefinitionInfo(definition);
    return [title, translation ? `${form} ${translation.trim().toLowerCase()}` : null];
  }

  /**
   * Picks words from the same sentence, then from other sentences, then from the whole database.
   */
  private findWrongWords(right: WordType, sentence: readonly WordType[], round: number) {
    const titleOf = (word: WordType) => this.titles.getWordTitle(word, round);
    const isWord = (word: WordType) => !this.titles.isWordIgnored(word);
    const identify = (word: WordType) => [titleOf(word).toLowerCase()];
    const wrong = new WrongAnswers(identify, right).add(sentence, isWord);
    for (let tries = 0; tries < MOST_SENTENCES_TRIED && !wrong.isComplete(); tries++)
      wrong.add(ArrayHelper.getRandomElement(this.sentences) ?? [], isWord);
    return wrong.add(ArrayHelper.shuffleArray(this.anyWords), isWord).items;
  }

  private toWordVariant(word: WordType, round: number): AnswerVariantType {
    return {
      id: word.id,
      title: this.titles.getWordTitle(word, round),
      audioId: word.audioId,
      audioTitle: this.titles.getWordTitle(word),
    };
  }
}
