import { QVAlert } from "@/api/QVAlert";
import { AlertStore } from "@/core/stores/AlertStore";
import { _ } from "@/i18n/_";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";

export function askToQuit(game: RunningQuiz): void {
  // A browser's back button also works below an alert.
  if (AlertStore.getState().alerts.length > 0) return;
  new QVAlert(_("Quit")).showWithButtons(
    _("Are you sure you want to quit? All progress will be saved."),
    [
      { text: _("Quit"), onPress: () => game.finish() },
      { text: _("Cancel"), style: "cancel" },
    ],
  );
}
