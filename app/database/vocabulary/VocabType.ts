/**
 * A word of the learner. It is already known if `isAlreadyKnown` is 1. Otherwise, it is in the
 * vocabulary if `isVisible` is 1, and was removed from it if that is 0.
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
