import { fonts } from "./fonts";
import { palette } from "./palette";

export const lightTheme = {
  colors: {
    ...palette,
    background: "#fff",
    backgroundDisabled: "#e1e1e1",
    barLine: "#dcdcdc",
    blackWhite: "#000",
    cell: "#f4f4f4",
    cellProgress: "#fff",
    darkGray: "#d8d8d8",
    error80Darkening: "#f84f5514",
    errorSupport: palette.error,
    gray40Support: "#d4d4d4",
    gray45Support: "#b5b5b5",
    gray50Support: "#959595",
    gray70Support: "#7a7a7a",
    gray90Support: "#4c4c4c",
    lightGray: "#f6f6f6",
    navigationBar: "#fff",
    primaryReverse: "#01abef14",
    primarySupport: palette.primary,
    progressBackground: "#e0e0e0",
    sectionHeader: "#f3f2f8",
    shadow: "#243c47",
    spaceBorder: palette.gray10,
    success80Darkening: "#f3fbec",
    successSupport: palette.success,
    text: "#353E44",
    textDisabled: "#808080",
    textSecondary: "#808080",
    warning80Darkening: "#fef6ec",
    warningSupport: palette.warning,
    whiteBarLine: "#fff",
  },
  fonts,
};

export type Theme = typeof lightTheme;
export type ColorName = keyof Theme["colors"];
