import {
  DEFAULT_LANGUAGE_ACTIVE,
  DEFAULT_LANGUAGE_BCP,
  DEFAULT_LANGUAGE_LOCALE,
  DEFAULT_LANGUAGE_NAME,
} from "@/core/shared/constants";

/** A language pair: the language to learn, and the learner's own, in which the app is shown. */
export class Language {
  /** Language tag for speech, such as "es-ES". */
  bcp47 = DEFAULT_LANGUAGE_BCP;
  name = DEFAULT_LANGUAGE_NAME;
  /** Short form of the name. */
  title = DEFAULT_LANGUAGE_NAME;
  code = `${DEFAULT_LANGUAGE_ACTIVE}-${DEFAULT_LANGUAGE_LOCALE}`;
  /** Code of the language to learn. */
  active = DEFAULT_LANGUAGE_ACTIVE;
  /** Code of the learner's own language. */
  locale = DEFAULT_LANGUAGE_LOCALE;
  /** English name of the learner's own language. */
  localeName = DEFAULT_LANGUAGE_NAME;
  /**
   * Used in the server's URLs for learners who don't speak English. They can only learn English.
   */
  activeTitle = DEFAULT_LANGUAGE_NAME;
}
