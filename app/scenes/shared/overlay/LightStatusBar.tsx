import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "react-native";

/** For pages that are dark at their top in both themes: the clock stays legible while they are in front. */
export const LightStatusBar = () =>
  useIsFocused() ? <StatusBar barStyle="light-content" /> : null;
