import { useState } from "react";
import { useStore } from "zustand";
import { alertOnError } from "@/api/inBackground";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { UserAccountUpdater } from "@/auth/user/UserAccountUpdater";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { useLeaving } from "./useLeaving";

/**
 * Lets the learner choose a level. The app uses it immediately, but only sends it to the server
 * when the page closes. If nothing was chosen, nothing is sent, because the level may have changed
 * on another device.
 */
export const SettingsLevelPage = () => {
  const { level: known, setLevel } = useStore(CurrentUserStore);
  const [chosen, setChosen] = useState<number>();
  // The learner's choice comes first, because a sync may bring back the old level in the meantime.
  const current = chosen ?? known;
  useLeaving(() => {
    // Send nothing if the page closes because the language was changed on another device: the
    // server would set the level for the new language.
    if (chosen === undefined || CurrentLanguageStore.getState().isLoading) return;
    setLevel(chosen);
    void alertOnError(new UserAccountUpdater().updateLevel(chosen), [LogTag.API]);
  });

  const rows = DifficultyLevelManager.levels.map(({ level }) => ({
    title: _(DifficultyLevelManager.getLevelTitle(level)),
    selected: level === current,
    onPress: () => {
      setLevel(level);
      setChosen(level);
    },
  }));
  return <SettingsPageLayout title={_("Level")} data={[{ headerTitle: _("LEVEL"), data: rows }]} />;
};
