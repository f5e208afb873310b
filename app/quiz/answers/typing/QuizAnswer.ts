import { StringHelper } from "@/core/helpers/StringHelper";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizAnswerType } from "../../events/QuizAnswerType";
import type { QuizEventType } from "../../events/QuizEventType";

type Expected = Partial<Pick<QuizEventType, "answer" | "definition">>;

interface QuizAnswerOptions {
  /** Whether to accept any written form of the word, and its transcription. */
  isUseAdditionalCheckVariants: boolean;
}

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT, WARNING } = QuizAnswerType;

/**
 * Checks a word that was typed into a single text field. Ignores punctuation, spaces and capitals.
 * If only accents are wrong, returns `WARNING`, which still counts as right.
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

  /** Checks a text that is still being typed. The beginning of the answer is partially correct. */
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
