import { createContext, useContext } from "react";
import { type ByBreakpoint, valueAt } from "./breakpoints";
import type { StylesFor } from "./createStyleSheet";
import { type ThemeName, themes, useDisplay } from "./display";
import type { Theme } from "./lightTheme";

/** How much smaller everything inside is than usual: from 0 to 1, see `valueAt`. */
export const Shrinkage = createContext(0);

/**
 * Returns the styles for the current theme and window width, and renders the component again when
 * these change.
 */
export const useStyles = <Name extends string>(sheet: StylesFor<Name>) =>
  sheet(useDisplay(), useContext(Shrinkage));

export const useTheme = (): Theme => themes[useDisplay().themeName];

export const useThemeName = (): ThemeName => useDisplay().themeName;

/** For values that aren't styles, such as the number of columns in a grid. */
export function useBreakpointValue<Value>(values: ByBreakpoint<Value> & { S_0: Value }): Value {
  return valueAt(values, useDisplay().breakpoint, useContext(Shrinkage)) ?? values.S_0;
}
