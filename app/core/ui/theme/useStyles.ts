import { type ByBreakpoint, valueAt } from "./breakpoints";
import type { StylesFor } from "./createStyleSheet";
import { type ThemeName, themes, useDisplay } from "./display";
import type { Theme } from "./lightTheme";

/**
 * Returns the styles for the current theme and window width, and renders the component again when
 * these change.
 */
export const useStyles = <Name extends string>(sheet: StylesFor<Name>) => sheet(useDisplay());

export const useTheme = (): Theme => themes[useDisplay().themeName];

export const useThemeName = (): ThemeName => useDisplay().themeName;

/** For values that aren't styles, such as the number of columns in a grid. */
export function useBreakpointValue<Value>(values: ByBreakpoint<Value> & { S_0: Value }): Value {
  const { breakpoint, shrinkage } = useDisplay();
  return valueAt(values, breakpoint, shrinkage) ?? values.S_0;
}
