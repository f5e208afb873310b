/*
 * Brings the listed stores back to their start state by calling the reset method of each one. A
 * sign-out does everything a language change does and also forgets the user. For stores that use
 * persist, the reset replaces the saved copy as well.
 */
import { CurrentUserStore } from "./CurrentUserStore";
import { DailyGoalStore } from "./DailyGoalStore";
import { DownloadStateStore } from "./DownloadStateStore";
import { ExploreFilterStore } from "./ExploreFilterStore";
import { FluencyStore } from "./FluencyStore";
import { PlayerSubtitleSettingsStore } from "./PlayerSubtitleSettingsStore";
import { PlayNextStore } from "./PlayNextStore";
import { ProgressStore } from "./ProgressStore";
import { RatingStore } from "./RatingStore";
import { SystemFlashcardsStore } from "./SystemFlashcardsStore";
import { VocabAddedStore } from "./VocabAddedStore";

/** Resets the stores that belong to one learner or to one language. */
export class StoreResetManager {
  clearOnLanguageChange(): void {
    RatingStore.getState().clear();
    // Returns to the fixed entries for review words and vocabulary, not to an empty record.
    ProgressStore.getState().clear();
    SystemFlashcardsStore.getState().clear();
    PlayerSubtitleSettingsStore.getState().reset();
    ExploreFilterStore.getState().resetFilters();
    DownloadStateStore.getState().clear();
    FluencyStore.getState().clear();
    PlayNextStore.getState().clear();
    VocabAddedStore.getState().clear();
    // Builds a new default week, so the week starts at the current day.
    DailyGoalStore.getState().clear();
  }

  clearOnLogout(): void {
    CurrentUserStore.getState().reset();
    this.clearOnLanguageChange();
  }
}
