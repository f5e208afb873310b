import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ColorValue } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "./RootNavigationStyles";

/** Returns the default look of headers. Uses hooks, so only call it while a component renders. */
export const getDefaultHeaderOptions = () => {
  const styles = useStyles(RootNavigationStyles);
  return {
    headerStyle: styles.header,
    headerTitleStyle: styles.defaultHeaderTitle,
    headerTintColor: styles.headerItem.color,
    headerBackTitle: " ",
  } as NativeStackNavigationOptions;
};

/**
 * Returns options for a header with a title. `title` is in English and is translated here. Without
 * `styles`, the header has the default look of React Navigation.
 */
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
