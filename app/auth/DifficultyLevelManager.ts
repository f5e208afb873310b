import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { DifficultyLevel, LevelValue } from "@/i18n/DifficultyLevel";

/** Two levels with the same title and the same courses. The six levels form three bands. */
type Band = readonly [LevelValue, LevelValue];

const BEGINNER: Band = [LevelValue.BEGINNER, LevelValue.BEGINNER_2];
const BANDS: readonly Band[] = [
  BEGINNER,
  [LevelValue.INTERMEDIATE, LevelValue.INTERMEDIATE_2],
  [LevelValue.ADVANCED, LevelValue.ADVANCED_2],
];

export class DifficultyLevelManager {
  /** The levels that learners can choose from. */
  static readonly levels: readonly DifficultyLevel[] = DifficultyLevel.getStandardList();

  static getDefaultLevel(): LevelValue {
    return LevelValue.BEGINNER;
  }

  /** Returns the band that contains the level, or the first band if there is no such level. */
  static getLevelPairs(level: number): Band {
    return BANDS.find((band) => band.some((each) => each === level)) ?? BEGINNER;
  }

  /** Returns the title in English: callers translate it with `_`. */
  static getLevelTitle(level: number): string {
    const [first] = DifficultyLevelManager.getLevelPairs(level);
    return new DifficultyLevel(first).getTitle() ?? "";
  }

  static getCurrentUserLevel(): DifficultyLevel {
    return new DifficultyLevel(CurrentUserStore.getState().level);
  }
}
