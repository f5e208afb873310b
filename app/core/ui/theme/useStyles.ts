import { type ByBreakpoint, valueAt } from "./breakpoints";
import type { StylesFor } from "./createStyleSheet";
import { type ThemeName, themes, useDisplay } from "./display";
import type { Theme } from "./lightTheme";

/** The component is drawn again when the theme or the breakpoint changes. */
export const useStyles = <Name extends string>(sheet: StylesFor<Name>) => sheet(useDisplay());

export const useTheme = (): Theme => themes[useDisplay().themeName];

export const useThemeName = (): ThemeName => useDisplay().themeName;

/** For numbers that are no style, such as the columns of a grid. */
export const useBreakpointValue = <Value>(values: ByBreakpoint<Value> & { S_0: Value }): Value =>
  valueAt(values, useDisplay().breakpoint) ?? values.S_0;
