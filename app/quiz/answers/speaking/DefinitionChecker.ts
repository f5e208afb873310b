/*
 * Compares what was heard with each form of one definition and with alternatives that can be added
 * later. One matching form is enough.
 */
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { AnswerTextChecker } from "./AnswerTextChecker";
import type { SpokenAnswerChecker } from "./SpokenAnswerChecker";

/**
 * Checks a spoken word. Also accepts its other spellings, and words with the same meaning or sound.
 */
export class DefinitionChecker implements SpokenAnswerChecker {
  /**
   * Empty until the alternatives are set, so checks before that use only the definition's own
   * forms.
   */
  private alternatives: readonly (string | null)[] = [];

  constructor(
    private readonly definition: DefinitionType,
    private readonly textChecker: AnswerTextChecker,
  ) {}

  /**
   * Replaces the earlier alternatives instead of adding to them.
   */
  setAlternatives(words: readonly (string | null)[]): void {
    this.alternatives = words;
  }

  check(text: string, isLast = false): boolean {
    const { traditional, simplified, pinyin } = this.definition;
    const forms = [traditional, simplified, pinyin, ...this.alternatives];
    // Missing and blank forms are skipped, so the lists may contain null.
    return forms.some((form) => !!form?.trim() && this.textChecker.compare(form, text, isLast));
  }

  checkFinal(texts: readonly string[]): boolean {
    return texts.some((text) => this.check(text, true));
  }

  getCorrectValue(): string {
    return new TitlePreparator().getDefinitionTitle(this.definition);
  }
}
