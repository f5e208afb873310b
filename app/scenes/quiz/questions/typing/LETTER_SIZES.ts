/** Of the places for letters; `perRow` is how many a screen of that width has room for. */
export const LETTER_SIZES = {
  S_0: { tile: 32, height: 44, gap: 10, perRow: 7 },
  M_390: { tile: 32, height: 44, gap: 10, perRow: 8 },
  L_744: { tile: 40, height: 56, gap: 12, perRow: 7 },
  XXL_1024: { tile: 54, height: 68, gap: 16, perRow: 7 },
};
