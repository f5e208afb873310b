import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ColorValue } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "./RootNavigationStyles";

/** Reads the theme, so it is called only while a navigator or a screen is drawn. */
export const getDefaultHeaderOptions = () => {
  const styles = useStyles(RootNavigationStyles);
  return {
    headerStyle: styles.header,
    headerTitleStyle: styles.defaultHeaderTitle,
    headerTintColor: styles.headerItem.color,
    headerBackTitle: " ",
  } as NativeStackNavigationOptions;
};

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
