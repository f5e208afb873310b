/** A list of definitions to drill: the service's own or the learner's. */
export interface FlashcardType {
  /** From 10000000 on while the server has not numbered the learner's set yet. */
  id: number;
  title: string;
  description?: string | null;
  difficulty: number;
  wordsCount: number;
  isOfficial: number | boolean;
  entityType: "flashcard";
  published?: number;
  words?: FlashcardWordType[];
}

export interface FlashcardWordType {
  flashcard_id: number;
  definition_id: number;
  date_added: number;
  order: number;
}
