import type { ExpoConfig } from "expo/config";
import settingNames from "./app/platform/secureConfig/names.json";

const isDeveloperMode = () => process.env.DEVELOPER_MODE === "true";

/** Test accounts and their passwords are no business of learners. */
const isWanted = (name: string) => isDeveloperMode() || !name.startsWith("DEVELOPER_");

/**
 * What an operator sets for a build, as variables of the environment or in the file `.env`. The
 * names are kept as JSON because this file is read before anything else is compiled.
 * Only the named settings leave the machine that builds: its other variables are no one's business.
 */
const settings = () =>
  Object.fromEntries(
    settingNames.filter(isWanted).flatMap((name) => {
      const value = process.env[name];
      return value === undefined ? [] : [[name, value]];
    }),
  );

const webDomains = (): string[] => (process.env.WEB_DOMAINS ?? "").split("||").filter(Boolean);

/** Stores take a release only with a higher number than the one before. */
const versionCode = () => Number(process.env.VERSION_CODE || 1);

/** A function: this file may be loaded before `.env` is, and is then asked again. */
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
    // A restored key-value store would lack its key.
    allowBackup: false,
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.WRITE_EXTERNAL_STORAGE",
      // Pages within the application get no microphone without it: learners allow it for speaking.
      "android.permission.MODIFY_AUDIO_SETTINGS",
    ],
  },
  plugins: [
    "expo-asset",
    // Sounds end when the learner leaves, so the store needn't hear of a service for them.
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
    "./tools/phone/withCheckedSettings",
    "./tools/phone/withEnoughMemory",
    "./tools/phone/withCallsAtOnce",
    "./tools/phone/withCertificatePins",
    "./tools/phone/withKeyboards",
    "./tools/phone/withLinksFollowedOnce",
    "./tools/phone/withQuietWhenUnplugged",
    "./tools/phone/withShakes",
    ["./tools/phone/withOwnLook", { light: "#ffffff", dark: "#161616" }],
  ],
  extra: {
    settings: settings(),
    internalBuildNumber: versionCode(),
    isDeveloperMode: isDeveloperMode(),
  },
});
