import { useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { switchRow } from "@/core/ui/tables/switchRow";
import type { TableSection } from "@/core/ui/tables/UIGroupedTable";
import type { TableItem } from "@/core/ui/tables/UITableItem";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { NOTHING_TYPED, type QuizSettingsData } from "@/preferences/QuizSettings";
import {
  chooseCharacters,
  openQuestionTypes,
  saveQuestionTypes,
  toggleScript,
} from "@/preferences/questionTypes";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { sendSettings } from "@/sync/userData/sendSettings";
import { useLeaving } from "./useLeaving";

interface SectionsProps {
  settings: QuizSettingsData;
  onChange: (changes: Partial<QuizSettingsData>) => void;
}

const TYPED = [
  ["1", "tq2"],
  ["2", "tq3"],
] as const;

/**
 * Lets the learner choose the types of questions in quizzes. They are saved when the page closes.
 */
export const SettingsQuestionTypesPage = () => {
  const [quizSettings] = useState(openQuestionTypes);
  const [changes, setChanges] = useState<Partial<QuizSettingsData>>({});
  useLeaving(() => {
    saveQuestionTypes(quizSettings, changes);
    inBackground(sendSettings(), [LogTag.API, LogTag.SETTINGS]);
  });

  const scripts = useScriptSections();
  const props: SectionsProps = {
    settings: { ...quizSettings.getSettings(), ...changes },
    onChange: (change) => setChanges({ ...changes, ...change }),
  };
  return (
    <SettingsPageLayout
      title={_("Question Types")}
      data={[
        ...scripts,
        ...getQuestionTypesData(props),
        LanguageFactory.getHelper().isChinese() && getChineseQuestions(props),
      ]}
    />
  );
};

function getQuestionTypesData({ settings, onChange }: SectionsProps): TableSection[] {
  const { typeQuestions = { learn: NOTHING_TYPED, review: NOTHING_TYPED } } = settings;
  const stage = (headerTitle: string, name: "learn" | "review"): TableSection => ({
    headerTitle,
    uppercaseTitle: true,
    data: TYPED.map(([number, question]) =>
      switchRow(_("Type question {0}", number), typeQuestions[name][question], (value) =>
        onChange({
          typeQuestions: {
            ...typeQuestions,
            [name]: { ...typeQuestions[name], [question]: value },
          },
        }),
      ),
    ),
  });
  return [
    stage(_("Learn stage"), "learn"),
    stage(_("Review stage"), "review"),
    {
      data: [
        switchRow(_("Speaking exercises"), settings.areSpeakingQuestionsAllowed, (value) =>
          onChange({ areSpeakingQuestionsAllowed: value }),
        ),
      ],
    },
  ];
}

const getChineseQuestions = ({ settings, onChange }: SectionsProps): TableSection => ({
  headerTitle: _("REVIEW QUESTION TYPES"),
  footerTitle: _(
    "Pinyin questions teach you primarily using pinyin. Chinese character questions teach you primarily using Chinese characters. If you are a beginner, we recommended that you learn both Pinyin questions and Chinese character questions.",
  ),
  data: [
    switchRow(_("Pinyin"), settings.usePinyinQuestions, () =>
      onChange(toggleScript(settings, "usePinyinQuestions")),
    ),
    switchRow(_("Chinese Character"), settings.useDefaultQuestions, () =>
      onChange(toggleScript(settings, "useDefaultQuestions")),
    ),
  ],
});

/**
 * The settings for how words are written. They apply to the whole app, and are saved immediately,
 * not when the page closes.
 */
function useScriptSections(): TableSection[] {
  const [settings] = useState(() => SettingsFactory.displaySettings());
  const [isTraditional, setIsTraditional] = useState(() => settings.isUseTraditional());
  const [isFurigana, setIsFurigana] = useState(() => settings.isUseFurigana());
  const language = LanguageFactory.getHelper();

  const characters = (title: string, value: boolean): TableItem => ({
    title,
    selected: isTraditional === value,
    onPress: () => {
      chooseCharacters(value);
      setIsTraditional(value);
    },
  });
  const changeFurigana = (value: boolean) => {
    PlayerSubtitleSettingsStore.getState().setSettings({ hidePinyin: !value });
    settings.setIsUseFurigana(value);
    setIsFurigana(value);
  };

  if (language.isChinese()) {
    const data = [characters(_("Simplified"), false), characters(_("Traditional"), true)];
    return [{ headerTitle: _("CHINESE CHARACTERS"), data }];
  }
  if (language.isJapanese()) {
    const data = [switchRow(_("Furigana"), isFurigana, changeFurigana)];
    return [{ headerTitle: _("FURIGANA"), data }];
  }
  return [];
}
