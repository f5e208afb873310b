/** A learner's level, and that of a content. */
export enum LevelValue {
  BEGINNER = 1,
  BEGINNER_2,
  INTERMEDIATE,
  INTERMEDIATE_2,
  ADVANCED,
  ADVANCED_2,
}
