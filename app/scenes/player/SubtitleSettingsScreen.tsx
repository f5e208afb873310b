import { StyleSheet } from "react-native";
import { useStore } from "zustand";
import type { PAGES } from "@/core/routes/PAGES";
import {
  type PlayerSubtitleSettings,
  PlayerSubtitleSettingsStore,
} from "@/core/stores/PlayerSubtitleSettingsStore";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { switchRow } from "@/core/ui/tables/switchRow";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { Dialog } from "@/scenes/shared/overlay/Dialog";

const DONE = {};

/** Lets the learner choose which lines of a caption are shown. Changes apply immediately. */
export const SubtitleSettingsScreen = () => {
  const navigator = useAppNavigator<typeof PAGES.PLAYER.SUBTITLES>();
  const { settings, setSettings } = useStore(PlayerSubtitleSettingsStore);
  const helper = LanguageFactory.getHelper();
  const { title, localeName } = helper.getLanguage();

  const lineRow = (name: string, hidden: "hideWord" | "hidePinyin" | "hideTranslate") =>
    switchRow(name, !settings[hidden], (value) => setSettings({ [hidden]: !value }));
  const lines = [
    lineRow(title, "hideWord"),
    helper.isChinese() && lineRow(_("Pinyin"), "hidePinyin"),
    helper.isJapanese() && furiganaRow(setSettings),
    helper.isHasSentenceTranslations() && lineRow(_(localeName), "hideTranslate"),
  ].filter((item) => item !== false);
  const autoPause = switchRow(_("Auto pause"), settings.isUseAutoPause, (isUseAutoPause) =>
    setSettings({ isUseAutoPause }),
  );

  return (
    <Dialog name={_("Subtitles")} onClose={() => navigator.back()} style={StyleSheet.absoluteFill}>
      <SettingsPageLayout
        title={_("Subtitles")}
        showBack={false}
        rightButton={DONE}
        data={[{ data: lines }, navigator.getRouteParam("showAutoPause") && { data: [autoPause] }]}
      />
    </Dialog>
  );
};

/** The switch for furigana. It also changes the app's general setting, which quizzes use. */
const furiganaRow = (setSettings: (settings: Partial<PlayerSubtitleSettings>) => void) =>
  switchRow(_("Furigana"), SettingsFactory.displaySettings().isUseFurigana(), (value) => {
    SettingsFactory.displaySettings().setIsUseFurigana(value);
    setSettings({ hidePinyin: !value });
  });
