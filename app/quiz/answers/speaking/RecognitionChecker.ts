import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { SpeechRecognitionAnswer } from "@/core/shared/speechAnswers";
import type { CaptionType } from "@/database/captions/CaptionType";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { AnswerTextChecker } from "./AnswerTextChecker";
import { CaptionChecker } from "./CaptionChecker";
import { DefinitionChecker } from "./DefinitionChecker";
import type { RecognitionBatch } from "./RecognitionBatch";
import type { SpokenAnswerChecker } from "./SpokenAnswerChecker";
import { TextFormatter } from "./TextFormatter";

export interface SpokenAnswer {
  type: SpeechRecognitionAnswer;
  /** The expected text if the answer is right, otherwise the recognized text. */
  text: string;
}

const { CORRECT, INCORRECT, UNRECOGNIZED } = SpeechRecognitionAnswer;

const log = (message: string) =>
  LogFactory.getOuter().log(message, [LogTag.QUIZ, LogTag.SPEECH_RECOGNITION]);

/** Checks what the learner says, until an answer is right. */
export class RecognitionChecker {
  private readonly checker: SpokenAnswerChecker;
  private hasFoundCorrectAnswer = false;

  constructor({ definition, caption }: QuizEventType) {
    const { active } = LanguageFactory.getCurrent();
    const formatter = new TextFormatter(active);
    if (definition) {
      const checker = new DefinitionChecker(definition, new AnswerTextChecker(active, formatter));
      void loadAlternatives(definition, checker);
      this.checker = checker;
    } else {
      const isWithCharacters = LanguageFactory.getHelper().isWithHieroglyph();
      this.checker = new CaptionChecker(spellingsOf(caption), formatter, isWithCharacters);
    }
  }

  /** Returns undefined if there is no result yet, or if a right answer was already found. */
  checkBatch({ batch, isFinished }: RecognitionBatch): SpokenAnswer | undefined {
    log(`Recognized data: ${JSON.stringify(batch)}`);
    if (this.hasFoundCorrectAnswer) return;
    const texts = batch.filter((text) => text.trim() !== "");
    const isRight = isFinished
      ? this.checker.checkFinal(texts)
      : texts.some((text) => this.checker.check(text));
    if (isRight) {
      this.hasFoundCorrectAnswer = true;
      return { type: CORRECT, text: this.checker.getCorrectValue() };
    }
    if (!isFinished) return;
    const [likeliest] = texts;
    return likeliest === undefined
      ? { type: UNRECOGNIZED, text: "" }
      : { type: INCORRECT, text: likeliest };
  }
}

/**
 * Returns the accepted spellings. In Chinese, there are two, because recognizers write simplified
 * characters even if the learner uses traditional ones.
 */
function spellingsOf(caption?: CaptionType): [string, ...string[]] {
  const titles = new TitlePreparator();
  const words = caption?.words ?? [];
  const written = titles.getWrittenSentence(words);
  if (!LanguageFactory.getHelper().isChinese()) return [written];
  const inOtherScript = words.map((word) => ({
    ...word,
    simplified: word.traditional || word.simplified,
    traditional: word.simplified || word.traditional,
  }));
  return [written, titles.getWrittenSentence(inOtherScript)];
}

/**
 * Loads other accepted words: those with the same meaning, and those that sound the same, because a
 * recognizer can't tell "她" from "他". Until they have loaded, only the word itself is accepted.
 */
async function loadAlternatives({ id, pinyin }: DefinitionType, checker: DefinitionChecker) {
  const fetcher = new DefinitionsFetcher();
  const isWithSound = pinyin && LanguageFactory.getHelper().isWithTranscription();
  try {
    const words = await fetcher.fetchAlternativeWords(id);
    const sameSound = isWithSound ? await fetcher.fetchWordsBySound(pinyin) : [];
    checker.setAlternatives([...words, ...sameSound]);
  } catch (error) {
    log(`The alternative words of ${id} can't be read: ${error}`);
  }
}
