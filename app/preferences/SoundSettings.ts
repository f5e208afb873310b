/*
 * Reads and writes a learner's sound choices in the storage it is given, without keeping a copy.
 * Both switches count as on until the learner has chosen otherwise. The setters return the object,
 * so calls can be chained.
 */
import { DEFAULT_SOUND_EFFECTS_VOLUME } from "@/core/shared/constants";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";

const { AUTOPLAY, EFFECTS_ENABLED, EFFECTS_VOLUME } = STORAGE_KEYS.SETTINGS.SOUND;

export class SoundSettings {
  constructor(private readonly storage: LocalStorage) {}

  /** Whether pronunciations play automatically. */
  getIsAutoplayEnabled(): boolean {
    return this.storage.getBool(AUTOPLAY, true);
  }

  getIsEffectsEnabled(): boolean {
    return this.storage.getBool(EFFECTS_ENABLED, true);
  }

  /** From 0 to 1. */
  getEffectsVolume(): number {
    // The volume doesn't take the effects switch into account, so callers also have to check
    // `getIsEffectsEnabled`.
    return this.storage.getNumber(EFFECTS_VOLUME, DEFAULT_SOUND_EFFECTS_VOLUME);
  }

  setIsAutoplayEnabled(isEnabled: boolean): this {
    this.storage.setBool(AUTOPLAY, isEnabled);
    return this;
  }

  setIsEffectsEnabled(isEnabled: boolean): this {
    this.storage.setBool(EFFECTS_ENABLED, isEnabled);
    return this;
  }
}
