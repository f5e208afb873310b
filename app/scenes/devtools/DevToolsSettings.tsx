import { useStore } from "zustand";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { UserAgentManager } from "@/core/config/UserAgentManager";
import { DevToolSettingItemKind } from "@/core/shared/DevToolSettingItemKind";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import type { DevToolsSettingsItemData } from "@/devtools/DevToolsSettingsItemData";
import { alertOnError, makeAllDue, showDatabasePath, showToken } from "@/devtools/developerActions";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { DevToolsSettingsWindow } from "./window/DevToolsSettingsWindow";

const link = (title: string, description: string, action: () => Promise<void>) => ({
  title,
  description,
  kind: DevToolSettingItemKind.LINK as const,
  enabled: true,
  onChange: alertOnError(action),
});

/** These actions write to the console, which developers only see with an emulator. */
const FOR_EMULATORS = [
  link("Get DataBase Path", "Show path to DataBase file", showDatabasePath),
  link("Show token", "Shows current user's access token", showToken),
];

/** The settings and actions for developers. */
export const DevToolsSettings = () => {
  const navigator = useAppNavigator();
  const switches = useStore(DevToolsStore);
  const items: DevToolsSettingsItemData[] = [
    {
      title: "Show floating logs",
      description: "Shows the special view over all app that contains the latest special logs.",
      enabled: switches.isShowFloatingLogs,
      onChange: switches.toggleShowFloatingLogs,
    },
    {
      title: "Show answers in Quiz",
      description: "This options enables correct answer to the questions in quiz.",
      enabled: switches.isShowCorrectAnswersInQuiz,
      onChange: switches.toggleShowCorrectAnswersInQuiz,
    },
    {
      title: "Quiz Answer Cheat Mode",
      description: "Enables Quiz Answer Cheat Mode with a green checkmark button in Quiz screen.",
      enabled: switches.isQuizAnswerCheatMode,
      onChange: switches.toggleQuizAnswerCheatMode,
    },
    {
      title: "Internal build number",
      description: "Special number for internal builds to distinguish new updates",
      kind: DevToolSettingItemKind.TEXT,
      value: String(new UserAgentManager().getInternalBuildNumber()),
    },
    link(
      "Set all progress as RFR",
      "All fluency items become as ready for review (change due date to minimum value)",
      makeAllDue,
    ),
    ...(DeviceInfo.isEmulator() ? FOR_EMULATORS : []),
  ];
  return (
    <DevToolsSettingsWindow
      title="DevTools Settings"
      settingsKeysList={items}
      onClose={() => navigator.back()}
    />
  );
};
