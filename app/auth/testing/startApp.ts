/*
 * Boots a fresh copy of the app's modules for a test and returns their exports merged into one
 * object, so that the test can drive the app like a device. The order matters: the module registry
 * is reset, the fakes are installed, sync is connected, and only then are the remaining modules
 * imported. Module state such as the current user belongs to one start, so two calls give two
 * separate devices. A dynamic import in a test shares its state with the latest start.
 */
import type { Standin } from "../../../standin/createStandin";

/** Data that survives a restart of the app. */
export interface Disk {
  keys: Map<string, string | number | boolean>;
  /**
   * Unset before the first start. startApp fills it in, so passing the same object again reuses
   * these files.
   */
  root?: string;
}

/** Starts the app without its UI. All modules are loaded anew, as after a restart. */
export async function startApp({ settings }: Standin, disk: Disk) {
  // Must precede the imports below, which would otherwise return cached modules with the state of
  // the previous start.
  vi.resetModules();
  const { fakeSecureConfig } = await import("@/platform/secureConfig/index.node");
  const { fakeKeyValues } = await import("@/platform/keyValue/index.node");
  const { fakeFiles } = await import("@/platform/files/index.node");
  // The fakes come before the other imports, so that whatever those modules read while loading
  // comes from the fakes.
  fakeSecureConfig(settings);
  fakeKeyValues(disk.keys);
  disk.root = fakeFiles(disk.root);
  const { connectSync } = await import("@/navigation/start/connectSync");
  connectSync();
  // Without a UI, there is no first page to wait for.
  const { FirstPageStore } = await import("@/core/stores/FirstPageStore");
  FirstPageStore.setState({ isDrawn: true });
  // If two modules export the same name, the one spread later wins.
  return {
    ...(await import("@/api/AuthorizationChecker")),
    ...(await import("@/api/DefaultApiUrlBuilder")),
    ...(await import("@/core/events/BROADCAST_EVENTS")),
    ...(await import("@/core/events/eventBus")),
    ...(await import("@/core/session/User")),
    ...(await import("@/core/stores/AlertStore")),
    ...(await import("@/core/stores/CurrentLanguageStore")),
    ...(await import("@/core/stores/SyncStateStore")),
    ...(await import("@/database/CurrentDatabase")),
    ...(await import("@/database/DatabaseFactory")),
    ...(await import("@/database/file/DatabaseDownloader")),
    ...(await import("@/i18n/_")),
    ...(await import("@/languages/ChooseLanguageManager")),
    ...(await import("@/languages/LanguageManagerFactory")),
    ...(await import("@/learning/dailyGoal/DailyGoalSettings")),
    ...(await import("@/preferences/SettingsFactory")),
    ...(await import("@/i18n/LanguageFactory")),
    ...(await import("@/core/navigator/AppNavigator")),
    ...(await import("@/platform/appState/index.node")),
    ...(await import("@/platform/clock/index.node")),
    ...(await import("@/platform/network/index.node")),
    ...(await import("@/platform/notifications/index.node")),
    ...(await import("@/platform/push")),
    ...(await import("@/sync/SynchronizeManager")),
    ...(await import("@/platform/appleId/index.node")),
    ...(await import("../AuthFactory")),
    ...(await import("../AuthManager")),
    ...(await import("../genres/GenresLoader")),
    ...(await import("../passwordReset/ForgotPasswordController")),
    ...(await import("../session/listenToGlobalEvents")),
    ...(await import("../session/retryFailedSyncs")),
    ...(await import("../session/syncOnForeground")),
    ...(await import("../login/LoginProgressController")),
    ...(await import("../signUp/EmailChecker")),
    ...(await import("../signUp/signupScreens")),
    ...(await import("../user/loadCurrentUser")),
  };
}

/**
 * Derived from the returned object, so a module added above becomes available to tests without
 * further typing.
 */
export type App = Awaited<ReturnType<typeof startApp>>;
