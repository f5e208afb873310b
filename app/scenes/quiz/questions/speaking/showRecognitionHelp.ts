import { Linking } from "react-native";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";

/** The recognizers' errors that learners can fix themselves. */
const HELP = [
  {
    sign: /siri or dictation/i,
    title: uiText("Enable Siri and Dictation to Use Speaking Questions"),
    text: uiText(
      "To use speaking questions, Siri and Dictation need to be enabled on your device.\n\nPlease go to Settings > Siri & Search and turn on Siri.\nPlease go to Settings > Keyboards > Dictation and turn on Dictation.\n\nIf it doesn't help, try reloading the app.",
    ),
    button: uiText("Go to Settings"),
  },
  {
    sign: /EXTRA_MASK_OFFENSIVE_WORDS/,
    title: uiText("Update Android to Use Speaking Questions"),
    text: uiText(
      "Speaking questions work best on Android 13 or later.\n\nTo use this feature, please update your device to the latest Android version.",
    ),
    button: uiText("Check for Update"),
  },
];

/**
 * Opens the system settings: the first page in the list that the device has, or else the app's own
 * page.
 */
async function openSystemSettings(): Promise<void> {
  const pages = [
    () => Linking.sendIntent("android.settings.SYSTEM_UPDATE_SETTINGS"),
    () => Linking.openURL("prefs:root"),
  ];
  for (const open of pages) {
    try {
      await open();
      return;
    } catch {
      // Tries the next page.
    }
  }
  await Linking.openSettings();
}

/** If the learner can fix the error in the system settings, explains how. */
export function showRecognitionHelp(failure: string): void {
  const help = HELP.find(({ sign }) => sign.test(failure));
  if (!help) return;
  const open = () => inBackground(openSystemSettings(), [LogTag.SPEECH_RECOGNITION]);
  new QVAlert(_(help.title)).showWithButtons(_(help.text), [
    { text: _(help.button), onPress: open },
    { text: _("Not Now"), style: "cancel" },
  ]);
}
