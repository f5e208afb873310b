/**
 * Texts grow with the system's font size. Those in bars and buttons of a fixed height stop here,
 * where they still fit; give it as `maxFontSizeMultiplier`.
 */
export const LARGEST_TEXT_SCALE = 1.3;
