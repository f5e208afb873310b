import { useState } from "react";
import { useStore } from "zustand";
import { orTellLearner } from "@/api/inBackground";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { UserAccountUpdater } from "@/auth/user/UserAccountUpdater";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { useLeaving } from "./useLeaving";

/**
 * The choice shows at once; the server hears of the last one. Who only looks tells it nothing: the
 * learner may have chosen another level on another device.
 */
export const SettingsLevelPage = () => {
  const { level: known, setLevel } = useStore(CurrentUserStore);
  const [chosen, setChosen] = useState<number>();
  // An exchange that ends while the page is open still brings the level of before.
  const current = chosen ?? known;
  useLeaving(() => {
    // Taken down by a change of language on another device: the server would set the level in that one.
    if (chosen === undefined || CurrentLanguageStore.getState().isLoading) return;
    setLevel(chosen);
    void orTellLearner(new UserAccountUpdater().updateLevel(chosen), [LogTag.API]);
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
