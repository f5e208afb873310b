/** One of the languages that the learner has learnt. */
export interface UserLanguageType {
  /** Code of the language itself. */
  activeCode: string;
  /** Code of the language pair. */
  code: string;
  level: number;
  title: string;
}
