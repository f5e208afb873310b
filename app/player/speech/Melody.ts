import { ErrorManager } from "@/api/ErrorManager";
import { SOUND_EFFECTS } from "@/assets/SOUND_EFFECTS";
import { LogTag } from "@/core/shared/LogTag";
import { sounds } from "@/platform/sound";
import type { Sound } from "@/platform/sound/types";
import { SettingsFactory } from "@/preferences/SettingsFactory";

/** Plays sound effects, one at a time and at the volume that the learner has chosen. */
export class Melody {
  private static readonly instance = new Melody();
  private sound: Sound | undefined;

  static getInstance(): Melody {
    return Melody.instance;
  }

  playCorrectAnswer(): Promise<void> {
    return this.play(SOUND_EFFECTS.CORRECT_ANSWER);
  }

  playIncorrectAnswer(): Promise<void> {
    return this.play(SOUND_EFFECTS.WRONG_ANSWER);
  }

  playDailyGoalSound(): Promise<void> {
    return this.play(SOUND_EFFECTS.DAILY_GOAL_USUAL);
  }

  playDailyGoalCompletedSound(): Promise<void> {
    return this.play(SOUND_EFFECTS.DAILY_GOAL_COMPLETED);
  }

  /** Errors are only logged, because pages also work without sound effects. */
  private async play(asset: number): Promise<void> {
    const settings = SettingsFactory.soundSettings();
    if (!settings.getIsEffectsEnabled()) return;
    try {
      const end = () => this.end();
      const sound = await sounds.loadAsset(asset, { onEnd: end, onPlayingChanged: end });
      end();
      this.sound = sound;
      sound.setVolume(settings.getEffectsVolume());
      await sound.play();
    } catch (error) {
      new ErrorManager(error).log([LogTag.SPEAKER]);
    }
  }

  /**
   * Releases the sound. Otherwise, the play button of a headset would replay it instead of the
   * learner's music.
   */
  private end(): void {
    this.sound?.release();
    this.sound = undefined;
  }
}
