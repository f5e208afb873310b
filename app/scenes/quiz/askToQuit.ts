/*
 * Asks the learner to confirm before a quiz ends: only the Quit button calls `game.finish()`,
 * while Cancel has no handler.
 */
import { QVAlert } from "@/api/QVAlert";
import { _ } from "@/i18n/_";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";

export function askToQuit(game: RunningQuiz): void {
  new QVAlert(_("Quit")).showWithButtons(
    _("Are you sure you want to quit? All progress will be saved."),
    [
      { text: _("Quit"), onPress: () => game.finish() },
      { text: _("Cancel"), style: "cancel" },
    ],
  );
}
