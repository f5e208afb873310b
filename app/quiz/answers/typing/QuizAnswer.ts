import { StringHelper } from "@/core/helpers/StringHelper";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizAnswerType } from "../../events/QuizAnswerType";
import type { QuizEventType } from "../../events/QuizEventType";

type Expected = Partial<Pick<QuizEventType, "answer" | "definition">>;

interface QuizAnswerOptions {
  /** Any written form of the word will do, and its transcription. */
  isUseAdditionalCheckVariants: boolean;
}

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT, WARNING } = QuizAnswerType;

/**
 * Judges a word that was typed as a whole. Punctuation, spaces and capitals don't count; where only
 * accents differ, the answer is right, but deserves a word about them.
 */
export class QuizAnswer {
  constructor(
    private readonly event: Expected,
    private readonly options: QuizAnswerOptions = {
      isUseAdditionalCheckVariants: LanguageFactory.getHelper().isWithTranscription(),
    },
  ) {}

  checkCorrect(text: string): QuizAnswerType {
    const input = StringHelper.prepareFormattedString(text);
    if (!input) return NONE;
    const verdicts = this.getCandidates().map((candidate) => this.checkItem(input, candidate));
    return verdicts.find((verdict) => verdict !== INCORRECT) ?? INCORRECT;
  }

  /** While the learner types: the beginning of the answer is right, too. */
  checkCorrectPartially(text: string): QuizAnswerType {
    const input = StringHelper.prepareFormattedString(text);
    if (!input) return NONE;
    if (this.checkCorrect(input) === CORRECT) return CORRECT;
    const expected = StringHelper.prepareFormattedString(this.event.answer ?? "");
    if (expected.startsWith(input)) return PARTIALLY_CORRECT;
    const isBeginning = StringHelper.removeAccents(expected).startsWith(
      StringHelper.removeAccents(input),
    );
    return isBeginning ? WARNING : INCORRECT;
  }

  private checkItem(input: string, candidate: string): QuizAnswerType {
    if (input === candidate) return CORRECT;
    const isAlmostSame =
      StringHelper.removeAccents(input) === StringHelper.removeAccents(candidate);
    return isAlmostSame ? WARNING : INCORRECT;
  }

  private getCandidates(): string[] {
    const { answer, definition } = this.event;
    const { traditional, pinyin, simplified } = definition ?? {};
    const others = this.options.isUseAdditionalCheckVariants
      ? [traditional, pinyin, simplified]
      : [];
    return [answer, ...others].map((text) => StringHelper.prepareFormattedString(text ?? ""));
  }
}
