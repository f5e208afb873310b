import {
  DEFAULT_LANGUAGE_ACTIVE,
  DEFAULT_LANGUAGE_BCP,
  DEFAULT_LANGUAGE_LOCALE,
  DEFAULT_LANGUAGE_NAME,
} from "@/core/shared/constants";

/** What is learnt, and the learner's own language, which is also that of the interface. */
export class Language {
  /** Speech tag of the language learnt. */
  bcp47 = DEFAULT_LANGUAGE_BCP;
  name = DEFAULT_LANGUAGE_NAME;
  /** Like the name, but short. */
  title = DEFAULT_LANGUAGE_NAME;
  code = `${DEFAULT_LANGUAGE_ACTIVE}-${DEFAULT_LANGUAGE_LOCALE}`;
  /** Code of the language learnt. */
  active = DEFAULT_LANGUAGE_ACTIVE;
  /** Code of the learner's language. */
  locale = DEFAULT_LANGUAGE_LOCALE;
  /** English name of the learner's language. */
  localeName = DEFAULT_LANGUAGE_NAME;
  /** Speakers of other languages learn English alone: their addresses on the server say so. */
  activeTitle = DEFAULT_LANGUAGE_NAME;
}
