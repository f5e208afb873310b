/*
 * Gathers the settings pages in one native stack, which opens with `SettingsCorePage` because that
 * screen is registered first. The order of the other screens has no effect on navigation. The
 * pages are imported directly, so loading this module loads them all. `RootStack` wraps the whole
 * stack in `lazyPage`, which puts that off until the settings are first shown or the pages are
 * loaded ahead.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { SettingsAccountChangePage } from "@/scenes/settings/SettingsAccountChangePage";
import { SettingsAccountPage } from "@/scenes/settings/SettingsAccountPage";
import { SettingsCorePage } from "@/scenes/settings/SettingsCorePage";
import { SettingsDailyGoalPage } from "@/scenes/settings/SettingsDailyGoalPage";
import { SettingsHelpPage } from "@/scenes/settings/SettingsHelpPage";
import { SettingsLanguagePage } from "@/scenes/settings/SettingsLanguagePage";
import { SettingsLegalPage } from "@/scenes/settings/SettingsLegalPage";
import { SettingsLevelPage } from "@/scenes/settings/SettingsLevelPage";
import { SettingsNotificationsPage } from "@/scenes/settings/SettingsNotificationsPage";
import { SettingsPasswordChangePage } from "@/scenes/settings/SettingsPasswordChangePage";
import { SettingsQuestionTypesPage } from "@/scenes/settings/SettingsQuestionTypesPage";
import { SettingsSoundPage } from "@/scenes/settings/SettingsSoundPage";

const Stack = createNativeStackNavigator();
/**
 * Pages are reached by these route names, so a new page needs both an entry in `PAGES` and a
 * screen below. A name may occur only once in a navigator: React Navigation throws on duplicates.
 */
const { SETTINGS } = PAGES;

/** The pages of the settings. Each page renders its own header. */
export const SettingsStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={SETTINGS.INDEX} component={SettingsCorePage} />
    <Stack.Screen name={SETTINGS.DAILY_GOAL} component={SettingsDailyGoalPage} />
    <Stack.Screen name={SETTINGS.LANGUAGE} component={SettingsLanguagePage} />
    <Stack.Screen name={SETTINGS.LEVEL} component={SettingsLevelPage} />
    <Stack.Screen name={SETTINGS.QUESTION_TYPES} component={SettingsQuestionTypesPage} />
    <Stack.Screen name={SETTINGS.ACCOUNT} component={SettingsAccountPage} />
    <Stack.Screen name={SETTINGS.ACCOUNT_CHANGE} component={SettingsAccountChangePage} />
    <Stack.Screen name={SETTINGS.SOUND} component={SettingsSoundPage} />
    <Stack.Screen name={SETTINGS.NOTIFICATIONS} component={SettingsNotificationsPage} />
    <Stack.Screen name={SETTINGS.HELP} component={SettingsHelpPage} />
    <Stack.Screen name={SETTINGS.LEGAL} component={SettingsLegalPage} />
    <Stack.Screen name={SETTINGS.CHANGE_PASSWORD} component={SettingsPasswordChangePage} />
  </Stack.Navigator>
);
