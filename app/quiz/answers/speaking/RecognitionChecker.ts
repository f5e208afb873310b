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
  /** The expected text when it was right, else what was heard. */
  text: string;
}

const { CORRECT, INCORRECT, UNRECOGNIZED } = SpeechRecognitionAnswer;

const log = (message: string) =>
  LogFactory.getOuter().log(message, [LogTag.QUIZ, LogTag.SPEECH_RECOGNITION]);

/** Judges what was heard, until it was right once. */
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

  /** No verdict while more can be heard, unless the answer is right already. */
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

/** Recognizers write Chinese in simplified characters, also for who reads the traditional ones. */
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
 * Until they are there, and without them, the word itself is expected. Nobody can say "她" so that a
 * recognizer doesn't write "他": what sounds the same is right, too.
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
