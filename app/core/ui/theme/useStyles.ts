import { type BreakpointName, type ByBreakpoint, valueAt } from "./breakpoints";
import type { StylesFor } from "./createStyleSheet";
import { type ThemeName, themes, useDisplay } from "./display";
import type { Theme } from "./lightTheme";

/**
 * The component is drawn again when the theme or the breakpoint changes. One that is given holds in
 * place of the window's.
 */
export const useStyles = <Name extends string>(
  sheet: StylesFor<Name>,
  breakpoint?: BreakpointName,
) => {
  const display = useDisplay();
  return sheet(breakpoint ? { ...display, breakpoint } : display);
};

export const useTheme = (): Theme => themes[useDisplay().themeName];

export const useThemeName = (): ThemeName => useDisplay().themeName;

/** For numbers that are no style, such as the columns of a grid. */
export function useBreakpointValue<Value>(
  values: ByBreakpoint<Value> & { S_0: Value },
  breakpoint?: BreakpointName,
): Value {
  const display = useDisplay();
  return valueAt(values, breakpoint ?? display.breakpoint) ?? values.S_0;
}
