import { _ } from "@/i18n/_";
import type { QuizStatisticResultsType } from "@/quiz/finish/QuizStatistic";

/**
 * Returns the title of the daily-goal page. After a quiz, it depends on the share of right answers.
 */
export function getTitle(results?: QuizStatisticResultsType): string {
  if (!results) return _("Well Done!");
  const share = results.countCorrect / results.countTotal;
  if (share < 0.2) return _("Nice Effort!");
  if (share < 0.8) return _("Well Done!");
  return share < 1 ? _("Brilliant!") : _("Perfect!");
}
