import { createStyleSheet } from "@/core/ui/theme";

const TEXT_BESIDE_LINE = { XS: 4, S_0: 7, L_744: 9, XXL_1024: 12 };
/** Never more than `TEXT_BESIDE_LINE`, because the touch area must not reach into the next line. */
const TOUCH_SLOP = { XS: 2, S_0: 7, L_744: 8 };

/** Shared by all sentences whose words can be tapped. */
export const SentenceStyles = createStyleSheet(({ colors, fonts }) => ({
  wordsContainer: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "stretch",
    marginTop: { XS: 0, S_0: 5, L_744: 0 },
    marginBottom: { XS: 0, S_0: 6, L_744: 7, XXL_1024: 10 },
  },
  wordContainer: {
    flexShrink: 1,
    maxWidth: "100%",
    alignItems: "center",
    marginRight: TEXT_BESIDE_LINE,
    marginBottom: TEXT_BESIDE_LINE,
  },
  /** How far the touch area of a word extends beyond it. */
  touchArea: { top: TOUCH_SLOP, bottom: TOUCH_SLOP, left: 4, right: 4 },
  noSpace: { marginRight: 0 },
  shrunk: { alignSelf: "baseline" },
  // Aligned to the baseline, because punctuation would hang below a word that has been shrunk.
  punctuation: { flexShrink: 0, alignSelf: "baseline" },
  word: { color: colors.text, fontSize: fonts.size.xl },
  wordBigger: { fontSize: { XS: 20, ...fonts.size.dm } },
  // Characters have no space between them, but their transcriptions need some.
  pinyin: {
    paddingHorizontal: 2,
    color: colors.text,
    fontSize: fonts.size.m,
    marginTop: { XS: 0, S_0: 5, L_744: 8, XXL_1024: 10 },
  },
  pinyinOnly: { color: colors.text, fontSize: fonts.size.xl },
  translation: { color: colors.textSecondary, fontSize: fonts.size.m },
  hidden: { opacity: 0 },
  highlighted: { color: colors.primary },
  selectedWordTitle: { color: "#fff" },
  selectedWordBackground: {
    position: "absolute",
    top: -1,
    bottom: -1,
    left: -4,
    right: -4,
    borderRadius: 5,
    backgroundColor: colors.primary,
  },
}));
