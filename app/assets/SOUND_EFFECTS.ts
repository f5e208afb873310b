/*
 * Gathers the sounds for answers and the daily goal, so that other code needn't know their files.
 */
import correctAnswer from "./audios/correct-answer.wav";
import dailyGoalCompleted from "./audios/daily-goal-completed.wav";
import dailyGoalUsual from "./audios/daily-goal-usual.wav";
import wrongAnswer from "./audios/wrong-answer.wav";

export const SOUND_EFFECTS = {
  CORRECT_ANSWER: correctAnswer,
  WRONG_ANSWER: wrongAnswer,
  DAILY_GOAL_USUAL: dailyGoalUsual,
  DAILY_GOAL_COMPLETED: dailyGoalCompleted,
};
