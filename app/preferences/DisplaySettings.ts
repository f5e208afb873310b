import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";

const { USE_TRADITIONAL, USE_FURIGANA } = STORAGE_KEYS.SETTINGS.DISPLAY;
const LAST_BEGINNER_LEVEL = 2;

/** How Chinese and Japanese words are written. */
export class DisplaySettings {
  constructor(
    private readonly storage: LocalStorage,
    private readonly level: number,
  ) {}

  isUseTraditional(): boolean {
    return this.storage.getBool(USE_TRADITIONAL, true);
  }

  /** Also accepts 0 and 1, as the server sends them. */
  setIsUseTraditional(isUsed: boolean | number | string): void {
    this.storage.setBool(USE_TRADITIONAL, isUsed);
  }

  /**
   * On by default for beginners. The default is stored, so it doesn't change with the learner's
   * level.
   */
  isUseFurigana(): boolean {
    const stored = this.storage.getBoolOrNull(USE_FURIGANA);
    if (stored !== null) return stored;
    const isBeginner = this.level >= 1 && this.level <= LAST_BEGINNER_LEVEL;
    this.setIsUseFurigana(isBeginner);
    return isBeginner;
  }

  setIsUseFurigana(isUsed: boolean): void {
    this.storage.setBool(USE_FURIGANA, isUsed);
  }
}
