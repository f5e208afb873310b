import { createContext, useContext, useSyncExternalStore } from "react";
import { Appearance, Dimensions } from "react-native";
import { type BreakpointName, breakpointOf } from "./breakpoints";
import { darkTheme } from "./darkTheme";
import { lightTheme } from "./lightTheme";

export const themes = { light: lightTheme, dark: darkTheme };
export type ThemeName = keyof typeof themes;

/** Everything that style sheets depend on. */
export interface Display {
  readonly themeName: ThemeName;
  readonly breakpoint: BreakpointName;
  readonly shrinkage: number;
}

/** How much smaller everything inside is than usual: from 0 to 1, see `valueAt`. */
export const Shrinkage = createContext(0);

/** The size class for everything inside, if it isn't that of the window. */
export const SizeClass = createContext<BreakpointName | undefined>(undefined);

const measure = (): Omit<Display, "shrinkage"> => ({
  themeName: Appearance.getColorScheme() === "dark" ? "dark" : "light",
  breakpoint: breakpointOf(Dimensions.get("window").width),
});

let current = measure();
const watchers = new Set<() => void>();

/** Called at every step of a resize, but only notifies components if their styles change. */
const refresh = () => {
  const next = measure();
  if (next.themeName === current.themeName && next.breakpoint === current.breakpoint) return;
  current = next;
  for (const report of [...watchers]) report();
};
Appearance.addChangeListener(refresh);
Dimensions.addEventListener("change", refresh);

const watch = (onChange: () => void) => {
  watchers.add(onChange);
  return () => void watchers.delete(onChange);
};

export const useDisplay = (): Display => {
  const { themeName, breakpoint } = useSyncExternalStore(watch, () => current);
  return {
    themeName,
    breakpoint: useContext(SizeClass) ?? breakpoint,
    shrinkage: useContext(Shrinkage),
  };
};
