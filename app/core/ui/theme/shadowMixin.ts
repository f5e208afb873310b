import type { Theme } from "./lightTheme";

interface ShadowOptions {
  /** Takes precedence over the shadow color of the theme. */
  color?: string;
  theme?: Theme;
  width?: number;
  height?: number;
  opacity?: number;
}

/** Returns the shadow properties for a style rule. Properties after the spread override them. */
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
