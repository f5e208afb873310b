import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { type ByBreakpoint, isByBreakpoint, valueAt } from "./breakpoints";
import { type Display, themes } from "./display";
import type { Theme } from "./lightTheme";

/** A style for views, texts or images. */
export type Style = ViewStyle & TextStyle & ImageStyle;

export type StyleRule = {
  [Property in keyof Style]?: Style[Property] | ByBreakpoint<Style[Property]>;
};

export type StylesFor<Name extends string> = (display: Display) => Readonly<Record<Name, Style>>;

const resolve = (rule: StyleRule, { breakpoint, shrinkage }: Display): Style =>
  Object.fromEntries(
    Object.entries<unknown>(rule)
      .map(([property, value]) => [
        property,
        isByBreakpoint(value) ? valueAt(value, breakpoint, shrinkage) : value,
      ])
      .filter(([, value]) => value !== undefined),
  );

/**
 * Creates a style sheet, which components read with `useStyles`. Any value can depend on the window
 * width: `{ S_0: 60, L_744: 64 }`.
 */
export const createStyleSheet = <Name extends string>(
  rulesOf: (theme: Theme) => Record<Name, StyleRule>,
): StylesFor<Name> => {
  const made = new Map<string, Record<Name, Style>>();

  return (display) => {
    const key = `${display.themeName} ${display.breakpoint} ${display.shrinkage}`;
    const known = made.get(key);
    if (known) return known;

    const rules = Object.entries<StyleRule>(rulesOf(themes[display.themeName]));
    const styles = StyleSheet.create(
      Object.fromEntries(rules.map(([name, rule]) => [name, resolve(rule, display)])),
    ) as Record<Name, Style>;
    made.set(key, styles);
    return styles;
  };
};
