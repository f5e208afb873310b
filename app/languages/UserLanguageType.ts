/** One of the learner's languages. */
export interface UserLanguageType {
  /** Code of the language to learn. */
  activeCode: string;
  /** Code of the language pair. */
  code: string;
  level: number;
  title: string;
}
