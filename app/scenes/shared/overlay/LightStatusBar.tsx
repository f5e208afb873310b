import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "react-native";

/**
 * Makes the text of the phone's status bar white while the page is in front. For pages whose top is
 * dark in both themes.
 */
export const LightStatusBar = () =>
  useIsFocused() ? <StatusBar barStyle="light-content" /> : null;
