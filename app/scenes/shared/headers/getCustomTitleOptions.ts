import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ColorValue } from "react-native";
import { _ } from "@/i18n/_";
import type { RootNavigationStyles } from "./RootNavigationStyles";

/** Without `styles` the kit's own look stays. The title is an English text of the dictionaries. */
export const getCustomTitleOptions = (
  title: string,
  styles?: ReturnType<typeof RootNavigationStyles>,
  backgroundColor?: ColorValue,
) =>
  ({
    headerStyle: { ...styles?.header, ...(backgroundColor ? { backgroundColor } : {}) },
    title: title && _(title),
    headerTitleStyle: styles?.defaultHeaderTitle,
    headerTintColor: styles?.headerItem.color,
    headerBackTitle: "",
  }) as NativeStackNavigationOptions;
