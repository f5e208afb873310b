import type { Actions } from "./Action";
import { accountActions } from "./account";
import { catalogueActions } from "./catalogue";
import { dailyGoalActions } from "./dailyGoal";
import { dictionaryActions } from "./dictionary";
import { fileActions } from "./files";
import { flashcardActions } from "./flashcards";
import { listActions } from "./lists";
import { playlistActions } from "./playlists";
import { progressActions } from "./progress";
import { vocabularyActions } from "./vocabulary";
import { watchingActions } from "./watching";

export const ACTIONS: Actions = {
  ...accountActions,
  ...catalogueActions,
  ...dailyGoalActions,
  ...dictionaryActions,
  ...fileActions,
  ...flashcardActions,
  ...listActions,
  ...playlistActions,
  ...progressActions,
  ...vocabularyActions,
  ...watchingActions,
};
