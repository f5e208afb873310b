/** A set of words to practice: an official one or one of the learner's own. */
export interface FlashcardType {
  /** 10000000 or higher if the learner has created the set and it has no server ID yet. */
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
