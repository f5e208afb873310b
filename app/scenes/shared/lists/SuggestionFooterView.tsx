/*
 * Shows an invitation to suggest content, worded for the content type that is chosen in the shared
 * filter. Changing that filter swaps the texts at once, since the component subscribes to the
 * store. The button leads to `contactUs`, which shows the feedback form or offers an email.
 */
import { Text, View } from "react-native";
import { useStore } from "zustand";
import { ContentFilterType } from "@/core/shared/contentFilters";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { contactUs } from "../links/contactUs";

/**
 * All three texts are kept untranslated and go through `_` when the footer renders.
 */
interface Suggestion {
  title: string;
  text: string;
  button: string;
}

/**
 * `Partial` makes the lookup possibly undefined, so the compiler insists on the check below. A new
 * content type can therefore go without a suggestion, and its lists then show no footer text.
 */
const SUGGESTIONS: Partial<Record<ContentFilterType, Suggestion>> = {
  [ContentFilterType.ALL]: {
    title: uiText("Looking for more content?"),
    text: uiText(
      "We're working on adding more content for you! Suggest a type of content to see it in the future!",
    ),
    button: uiText("Suggest content"),
  },
  [ContentFilterType.VIDEO]: {
    title: uiText("Looking for more videos?"),
    text: uiText(
      "We're working on adding more videos for you! Suggest a type of video to see it in the future!",
    ),
    button: uiText("Suggest videos"),
  },
  [ContentFilterType.AUDIO]: {
    title: uiText("Looking for more audios?"),
    text: uiText(
      "We're working on adding more audios for you! Suggest a type of audio to see it in the future!",
    ),
    button: uiText("Suggest audios"),
  },
  [ContentFilterType.FLASHCARDS]: {
    title: uiText("Looking for more flashcards?"),
    text: uiText(
      "We're working on adding more flashcard for you! Suggest a type of flashcard to see it in the future!",
    ),
    button: uiText("Suggest flashcards"),
  },
};

/** A list footer that invites learners to suggest new content. */
export const SuggestionFooterView = () => {
  const styles = useStyles(SuggestionFooterStyles);
  // The selector returns one of the constant objects above, so the footer renders again only when
  // the content type changes. Building a new object here would look like a change on every store
  // update.
  const suggestion = useStore(
    ExploreFilterStore,
    ({ filters }) => SUGGESTIONS[filters.contentType],
  );
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!suggestion) return null;
  return (
    <View style={styles.footer}>
      <Text role="heading" style={styles.title}>
        {_(suggestion.title)}
      </Text>
      <Text style={styles.text}>{_(suggestion.text)}</Text>
      <RoundedButton title={_(suggestion.button)} onPress={contactUs} outlined />
    </View>
  );
};

const SuggestionFooterStyles = createStyleSheet(({ colors, fonts }) => ({
  footer: {
    alignItems: "center",
    gap: 12,
    paddingVertical: { S_0: 28, L_744: 40 },
    paddingHorizontal: { S_0: 20, L_744: 32 },
  },
  title: {
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  text: {
    maxWidth: { S_0: 320, L_744: 460 },
    marginBottom: 8,
    color: colors.textSecondary,
    fontSize: fonts.size.m,
    textAlign: "center",
  },
}));
