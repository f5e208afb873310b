import { uiText } from "./uiText";

/** The level of a learner or of an item. */
export enum LevelValue {
  BEGINNER = 1,
  BEGINNER_2,
  INTERMEDIATE,
  INTERMEDIATE_2,
  ADVANCED,
  ADVANCED_2,
}

interface LevelTitles {
  title: string;
  /** Helps learners choose their own level. */
  descriptive: string;
  /** Includes the number, which tells Beginner 1 from Beginner 2. */
  numeric: string;
}

const BEGINNER = { title: uiText("Beginner"), descriptive: uiText("Not much or some") };
const INTERMEDIATE = { title: uiText("Intermediate"), descriptive: uiText("Can talk a little") };
const ADVANCED = { title: uiText("Advanced"), descriptive: uiText("Can keep discussion") };

const TITLES: Record<LevelValue, LevelTitles> = {
  [LevelValue.BEGINNER]: { ...BEGINNER, numeric: uiText("Beginner 1") },
  [LevelValue.BEGINNER_2]: { ...BEGINNER, numeric: uiText("Beginner 2") },
  [LevelValue.INTERMEDIATE]: { ...INTERMEDIATE, numeric: uiText("Intermediate 1") },
  [LevelValue.INTERMEDIATE_2]: { ...INTERMEDIATE, numeric: uiText("Intermediate 2") },
  [LevelValue.ADVANCED]: { ...ADVANCED, numeric: uiText("Advanced 1") },
  [LevelValue.ADVANCED_2]: { ...ADVANCED, numeric: uiText("Advanced 2") },
};

const titlesOf = (level: number): LevelTitles | undefined => TITLES[level as LevelValue];

/** The names of a level, in English: callers translate them with `_`. */
export class DifficultyLevel {
  constructor(readonly level: LevelValue) {}

  getTitle(isDescriptive = false): string | undefined {
    return titlesOf(this.level)?.[isDescriptive ? "descriptive" : "title"];
  }

  isBeginner(): boolean {
    return this.level === LevelValue.BEGINNER || this.level === LevelValue.BEGINNER_2;
  }

  /** The levels that learners choose from: Beginner 1, Intermediate 1 and Advanced 1. */
  static getStandardList(): DifficultyLevel[] {
    return [LevelValue.BEGINNER, LevelValue.INTERMEDIATE, LevelValue.ADVANCED].map(
      (level) => new DifficultyLevel(level),
    );
  }

  static getLevelsCount(): number {
    return Object.keys(TITLES).length;
  }

  static getNumericStyleLevelTitle(level: number): string {
    return titlesOf(level)?.numeric ?? "";
  }
}
