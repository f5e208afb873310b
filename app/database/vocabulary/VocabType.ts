/**
 * One word of the learner. Known: `isAlreadyKnown` 1. In the vocabulary: `isAlreadyKnown` 0 and
 * `isVisible` 1. Hidden again: both 0.
 */
export interface VocabType {
  id: number;
  captionId: number | null;
  contentId: number | null;
  userId: number;
  definitionId: number;
  isAddedByUser: number;
  isAlreadyKnown: number;
  isVisible: number;
  addDate: number;
}
