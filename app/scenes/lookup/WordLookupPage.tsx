/*
 * Reads the word and the optional item from the route and passes them to the lookup view, which
 * does the loading. The page itself adds the frame: a header with a counter and a button for
 * adding the word elsewhere, the safe area, and keyboard handling that can lead back.
 */
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { PAGES } from "@/core/routes/PAGES";
import { User } from "@/core/session/User";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { WordsAddedCounter } from "@/scenes/shared/headers/WordsAddedCounter";
import { useModalKeyboard } from "@/scenes/shared/hooks/useModalKeyboard";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { WordLookupCore } from "./WordLookupCore";

/** The page of a word, with its pronunciation, meaning and example sentences. */
export const WordLookupPage = () => {
  const styles = useStyles(WordLookupPageStyles);
  const navigator = useAppNavigator<typeof PAGES.WORD_LOOKUP.INDEX>();
  // A route without this parameter gives 0, so the code below can rely on a number.
  const definitionId = navigator.getRouteParam("definitionId") ?? 0;
  // Turns null into undefined, because the optional props below don't accept null. Without an
  // item, the word is shown but not added.
  const contentId = navigator.getRouteParam("contentId") ?? undefined;
  // The ref has to be on the outermost view. Its `tabIndex` of -1 lets code focus that view
  // without making it a stop for the Tab key.
  const view = useModalKeyboard(() => navigator.back());
  // Passes only the definition on, not the item in which it was tapped.
  const addTo = () => navigator.go(PAGES.WORD_LOOKUP.ADD_TO_FLASHCARD, { definitionId });
  const buttons = (
    <View style={styles.buttons}>
      <WordsAddedCounter contentId={contentId} userId={User.getCurrent().id} />
      <LinkButton title={_("Add to")} onPress={addTo} />
    </View>
  );

  return (
    <View ref={view} tabIndex={-1} style={styles.page}>
      <SafeAreaView edges={["bottom", "left", "right"]} style={styles.frame}>
        <NavigationHeader rightButton={{ component: buttons }} />
        <WordLookupCore definitionId={definitionId} contentId={contentId} navigator={navigator} />
      </SafeAreaView>
    </View>
  );
};

const WordLookupPageStyles = createStyleSheet(({ colors }) => ({
  // No focus ring around the whole page: only its controls should show one.
  page: { flex: 1, backgroundColor: colors.background, outlineWidth: 0 },
  frame: { flex: 1 },
  buttons: { flexDirection: "row", alignItems: "center" },
}));
