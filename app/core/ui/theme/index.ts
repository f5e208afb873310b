export { type BreakpointName, type ByBreakpoint, breakpointOf, breakpoints } from "./breakpoints";
export { createStyleSheet, type Style, type StyleRule } from "./createStyleSheet";
export { darkTheme } from "./darkTheme";
export { Shrinkage, SizeClass, type ThemeName } from "./display";
export { type ColorName, lightTheme, type Theme } from "./lightTheme";
export { shadowMixin } from "./shadowMixin";
export { useBreakpointValue, useStyles, useTheme, useThemeName } from "./useStyles";
