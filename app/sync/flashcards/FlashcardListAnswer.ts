export interface ServerFlashcard {
  id: number;
  /** The device's own id of a set that the server has numbered now. */
  alias?: number;
  action: string;
  name: string;
  title_analytic_en: string;
  publish_date: number;
  difficulty: number;
  words_count: number;
  is_official: number;
  description: string;
  subscribers: number;
  words: { definition_id: number; date_added: number; order: number }[];
}

export interface FlashcardListAnswer {
  actions: { official: ServerFlashcard[]; user: ServerFlashcard[] };
}
