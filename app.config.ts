import type { ExpoConfig } from "expo/config";
import settingNames from "./app/platform/secureConfig/names.json";

const isDeveloperMode = () => process.env.DEVELOPER_MODE === "true";

/** Leaves test accounts and their passwords out of the builds for learners. */
const isWanted = (name: string) => isDeveloperMode() || !name.startsWith("DEVELOPER_");

/**
 * The build's settings, from environment variables or the file `.env`. Only variables that are
 * listed in `names.json` become part of the build. The list is JSON, because this file is read
 * before any TypeScript is compiled.
 */
const settings = () =>
  Object.fromEntries(
    settingNames.filter(isWanted).flatMap((name) => {
      const value = process.env[name];
      return value === undefined ? [] : [[name, value]];
    }),
  );

const webDomains = (): string[] => (process.env.WEB_DOMAINS ?? "").split("||").filter(Boolean);

/** App stores only accept a release if its number is higher than the previous one. */
const versionCode = () => Number(process.env.VERSION_CODE || 1);

/**
 * A function, because this file may be loaded before `.env`. The function is called again
 * afterwards.
 */
export default (): ExpoConfig => ({
  name: "Qolvera",
  slug: "qolvera",
  scheme: "qolvera",
  version: "1.0.0",
  icon: "./app/assets/images/logos/icon.png",
  platforms: ["android", "web"],
  orientation: "default",
  userInterfaceStyle: "automatic",
  primaryColor: "#3994ff",
  web: { bundler: "metro", output: "single", favicon: "./app/assets/images/logos/favicon.png" },
  android: {
    package: "app.qolvera",
    versionCode: versionCode(),
    adaptiveIcon: {
      foregroundImage: "./app/assets/images/logos/adaptive-foreground.png",
      monochromeImage: "./app/assets/images/logos/adaptive-monochrome.png",
      backgroundColor: "#3994ff",
    },
    intentFilters: webDomains().map((host) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: { scheme: "https", host, pathPrefix: "/handle-redirect/" },
    })),
    // A restored key-value store couldn't be decrypted, because its key isn't in the backup.
    allowBackup: false,
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.WRITE_EXTERNAL_STORAGE",
      // Keeps web pages inside the app from using the microphone, which learners allow for
      // speaking.
      "android.permission.MODIFY_AUDIO_SETTINGS",
    ],
  },
  plugins: [
    "expo-asset",
    // Sounds stop when the learner leaves the app, so no background service has to be declared.
    ["expo-audio", { enableBackgroundPlayback: false }],
    "expo-image",
    [
      "expo-notifications",
      { icon: "./app/assets/images/logos/notification.png", color: "#3994ff" },
    ],
    "expo-secure-store",
    "expo-sqlite",
    [
      "expo-speech-recognition",
      {
        androidSpeechServicePackages: [
          "com.google.android.googlequicksearchbox",
          "com.google.android.tts",
        ],
      },
    ],
    "@react-native-community/datetimepicker",
    "./tools/android/withCheckedSettings",
    "./tools/android/withEnoughMemory",
    "./tools/android/withParallelRequests",
    "./tools/android/withCertificatePins",
    "./tools/android/withKeyboards",
    "./tools/android/withOneTimeLinks",
    "./tools/android/withPauseOnUnplug",
    "./tools/android/withShakeDetector",
    ["./tools/android/withSystemTheme", { light: "#ffffff", dark: "#161616" }],
  ],
  extra: {
    settings: settings(),
    internalBuildNumber: versionCode(),
    isDeveloperMode: isDeveloperMode(),
  },
});
