import { ErrorManager } from "@/api/ErrorManager";
import correctAnswer from "@/assets/audios/correct-answer.wav";
import dailyGoalCompleted from "@/assets/audios/daily-goal-completed.wav";
import dailyGoalUsual from "@/assets/audios/daily-goal-usual.wav";
import wrongAnswer from "@/assets/audios/wrong-answer.wav";
import { LogTag } from "@/core/shared/LogTag";
import { SettingsFactory } from "@/learning/SettingsFactory";
import { sounds } from "@/platform/sound";
import type { Sound } from "@/platform/sound/types";

/** The sound effects, one at a time, as loud as the learner wants them. */
export class Melody {
  private static readonly instance = new Melody();
  private sound: Sound | undefined;

  static getInstance(): Melody {
    return Melody.instance;
  }

  playCorrectAnswer(): Promise<void> {
    return this.play(correctAnswer);
  }

  playIncorrectAnswer(): Promise<void> {
    return this.play(wrongAnswer);
  }

  playDailyGoalSound(): Promise<void> {
    return this.play(dailyGoalUsual);
  }

  playDailyGoalCompletedSound(): Promise<void> {
    return this.play(dailyGoalCompleted);
  }

  /** A page does without a sound that can't be played. */
  private async play(asset: number): Promise<void> {
    const settings = SettingsFactory.soundSettings();
    if (!settings.getIsEffectsEnabled()) return;
    try {
      const sound = await sounds.loadAsset(asset);
      this.sound?.release();
      this.sound = sound;
      sound.setVolume(settings.getEffectsVolume());
      await sound.play();
    } catch (error) {
      new ErrorManager(error).log([LogTag.SPEAKER]);
    }
  }
}
