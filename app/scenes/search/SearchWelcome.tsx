/*
 * Fills the space where results would be, in two cases told apart by the term: with a term, it
 * says that nothing was found for it; with an empty one, it lists the hints.
 */
import { Image } from "expo-image";
import { Text, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";

/**
 * The _ function gets these texts at render time. Each text is also the React key of its row, so
 * no two may be equal.
 */
const HINTS = [
  uiText("Find words/phrases."),
  uiText("Find content by title."),
  uiText("Find content by\ngrammar/vocabulary points\n(ex. “travel”, “past tense”)"),
];

/**
 * Shown if there are no results. Without a search term, it explains what learners can search for.
 */
export const SearchWelcome = ({ term }: { term: string }) => {
  const styles = useStyles(SearchWelcomeStyles);
  return (
    <View style={styles.box}>
      <Image source={IMAGE_ASSETS.ICO_SEARCH_SCREEN} aria-hidden style={styles.picture} />
      {term ? (
        <Text role="status" style={styles.text}>
          {_('No results for "{0}"', term)}
        </Text>
      ) : (
        <View style={styles.hints}>
          {HINTS.map((hint) => (
            <View key={hint} style={styles.hint}>
              <Text style={styles.text}>•</Text>
              <Text style={styles.text}>{_(hint)}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
};

/**
 * flexShrink lets a long hint wrap beside its bullet. Without it, the text could run out of the
 * row, since React Native doesn't shrink items by default.
 */
const SearchWelcomeStyles = createStyleSheet(({ colors, fonts }) => ({
  box: { alignItems: "center", paddingHorizontal: 32, paddingTop: { S_0: 40, L_744: 60 } },
  picture: { width: { S_0: 110, L_744: 150 }, aspectRatio: 1, marginBottom: 24 },
  hints: { gap: { S_0: 10, L_744: 14 } },
  hint: { flexDirection: "row", gap: 8 },
  text: {
    flexShrink: 1,
    color: colors.text,
    fontSize: fonts.size.l,
    lineHeight: { S_0: 22, L_744: 29, XXL_1024: 37 },
  },
}));
