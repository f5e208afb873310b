import { StringHelper } from "@/core/helpers/StringHelper";
import type { Dictionary } from "./dictionaries";
import { en } from "./dictionaries/en";
import type { Language } from "./Language";
import { LanguageFactory } from "./LanguageFactory";

const ENGLISH: Dictionary = en();
const entryOf = (strings: Dictionary, text: string) =>
  Object.hasOwn(strings, text) ? strings[text] : undefined;

let current: Translation | undefined;

/** Translates texts into the learner's language. */
export class Translation {
  /** Dictionaries by language: English is always loaded, others after `showTextsIn`. */
  static readonly loaded: Record<string, Dictionary> = { en: ENGLISH };

  strings = ENGLISH;

  constructor(language: Language) {
    this.update(language);
  }

  static getCurrent(): Translation {
    current ??= new Translation(LanguageFactory.getCurrent());
    return current;
  }

  static setCurrent(language: Language): void {
    current = new Translation(language);
  }

  /**
   * Switches to the learner's language if its dictionary is loaded. Texts on the screen don't
   * change.
   */
  update({ locale }: Language): void {
    this.strings = Translation.loaded[locale] ?? this.strings;
  }

  /** Returns the English text if the dictionary has no translation. */
  translate(text: string): string {
    return entryOf(this.strings, text) ?? entryOf(ENGLISH, text) ?? text;
  }

  translateFormat(text: string, ...values: unknown[]): string {
    return StringHelper.format(this.translate(text), ...values);
  }
}
