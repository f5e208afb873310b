/**
 * Texts grow with the system's font size. In bars and buttons with a fixed height, pass this limit
 * as `maxFontSizeMultiplier`, so that the text still fits.
 */
export const LARGEST_TEXT_SCALE = 1.3;
