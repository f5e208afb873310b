import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { useStyles } from "@/core/ui/theme";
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
