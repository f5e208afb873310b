import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";

type Sentence = QuizEventType["sentences"][number];

const MAXIMUM_OF_A_KIND = 3;

/** Chooses the sentences that are shown with a word. The carousel has one dot for each of them. */
export class DotAlgorithm {
  /** Returns the index of the sentence that is shown first. It is random, except for new words. */
  getCurrentIndex({ sentences, section }: QuizEventType): number {
    if (section === QuizEventSection.NEW) return 0;
    return ArrayHelper.getRandomElement([...sentences.keys()]) ?? 0;
  }

  /** Returns random examples and captions alternately, at most three of each. */
  applyForSentences(sentences: readonly Sentence[]): Sentence[] {
    const shuffled = ArrayHelper.shuffleArray(sentences);
    const isExample = (sentence: Sentence) => LingualTypeGuards.isExampleType(sentence);
    const examples = shuffled.filter(isExample).slice(0, MAXIMUM_OF_A_KIND);
    const captions = shuffled
      .filter((sentence) => !isExample(sentence))
      .slice(0, MAXIMUM_OF_A_KIND);
    return Array.from({ length: MAXIMUM_OF_A_KIND }).flatMap((_turn, index) => [
      ...examples.slice(index, index + 1),
      ...captions.slice(index, index + 1),
    ]);
  }
}
