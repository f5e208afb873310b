import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";

type Sentence = QuizEventType["sentences"][number];

const MAXIMUM_OF_A_KIND = 3;

/** Which sentences stand beside a question, and in which order: one dot of the carousel for each. */
export class DotAlgorithm {
  /** Where the carousel begins. A new word always begins with its first sentence. */
  getCurrentIndex({ sentences, section }: QuizEventType): number {
    if (section === QuizEventSection.NEW) return 0;
    return ArrayHelper.getRandomElement([...sentences.keys()]) ?? 0;
  }

  /** Examples and captions take turns. */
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
