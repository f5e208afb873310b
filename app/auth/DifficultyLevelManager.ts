import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { DifficultyLevel, LevelValue } from "@/i18n/DifficultyLevel";

type Band = readonly [LevelValue, LevelValue];

/** A learner's six levels come in three bands; courses and titles know the bands alone. */
const BEGINNER: Band = [LevelValue.BEGINNER, LevelValue.BEGINNER_2];
const BANDS: readonly Band[] = [
  BEGINNER,
  [LevelValue.INTERMEDIATE, LevelValue.INTERMEDIATE_2],
  [LevelValue.ADVANCED, LevelValue.ADVANCED_2],
];

export class DifficultyLevelManager {
  /** What learners choose from. */
  static readonly levels: readonly DifficultyLevel[] = DifficultyLevel.getStandardList();

  static getDefaultLevel(): LevelValue {
    return LevelValue.BEGINNER;
  }

  /** The first band for whatever is no level. */
  static getLevelPairs(level: number): Band {
    return BANDS.find((band) => band.some((each) => each === level)) ?? BEGINNER;
  }

  /** English: who shows it passes it to `_`. */
  static getLevelTitle(level: number): string {
    const [first] = DifficultyLevelManager.getLevelPairs(level);
    return new DifficultyLevel(first).getTitle() ?? "";
  }

  static getCurrentUserLevel(): DifficultyLevel {
    return new DifficultyLevel(CurrentUserStore.getState().level);
  }
}
