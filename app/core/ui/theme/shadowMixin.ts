import type { Theme } from "./lightTheme";

interface ShadowOptions {
  /** Wins over the shadow colour of the theme. */
  color?: string;
  theme?: Theme;
  width?: number;
  height?: number;
  opacity?: number;
}

/** The shadow fields of a style rule; the rule may override them after the spread. */
export const shadowMixin = (
  elevation: number,
  { color, theme, width = 0, height = elevation / 2, opacity = 0.5 }: ShadowOptions = {},
) => ({
  shadowColor: color || theme?.colors.shadow || "#000",
  shadowOffset: { width, height },
  shadowOpacity: opacity,
  shadowRadius: elevation / 2,
  elevation,
});
