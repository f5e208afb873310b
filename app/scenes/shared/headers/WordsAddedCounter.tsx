/*
 * Shows a card icon beside the number of words that a learner has added. The number is loaded from
 * the vocabulary database, and values from two stores are passed along as dependencies of that
 * load. Each new number then passes through a counter of changes, which decides whether the text
 * pulses.
 */
import { useState } from "react";
import { type ColorValue, type StyleProp, Text, View, type ViewStyle } from "react-native";
import { useStore } from "zustand";
import { LogTag } from "@/core/shared/LogTag";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { AnimationPulsation } from "@/core/ui/animation/AnimationPulsation";
import { QVSvgCards } from "@/core/ui/icons/QVSvgCards";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { _ } from "@/i18n/_";
import { useLoaded } from "../loading/useLoaded";

interface WordsAddedCounterProps {
  /** Counts only the words added from this item. Without an ID, all words are counted. */
  contentId?: number;
  userId: number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

const PULSE = { duration: 150, scale: 2, infinity: false };

/** The number of words that the learner has added. It pulses when it changes. */
export const WordsAddedCounter = ({ contentId, userId, color, style }: WordsAddedCounterProps) => {
  const styles = useStyles(WordsAddedCounterStyles);
  // Neither `added` nor `total` is displayed. They are watched because a change in either one
  // means that the number from the database may be out of date.
  const added = useStore(VocabAddedStore, ({ vocabData }) => vocabData);
  const total = useStore(SystemFlashcardsStore, ({ data }) => data.vocabCount);
  const load = () => new VocabFetcher().fetchDefinitionsCount(userId, contentId);
  const { value: count } = useLoaded(load, [added, total, userId, contentId], LogTag.PLAYER);
  const changes = useChangesCount(count);

  const shownColor = color ?? styles.count.color;
  return (
    <View
      accessible
      style={[styles.container, style]}
      aria-label={_("Added words: {0}", count ?? "")}
      role="img"
    >
      <QVSvgCards size={24} color={shownColor} />
      <AnimationPulsation {...PULSE} resetValue={changes} isEnabled={!!count && changes > 0}>
        <Text style={[styles.count, { color: shownColor }]}>{count ?? "  "}</Text>
      </AnimationPulsation>
    </View>
  );
};

/** Counts how many times `value` has changed since it was first loaded. */
function useChangesCount(value: number | undefined): number {
  // Starting at -1 keeps the first load from pulsing: the values undefined, 5, 6 give -1, 0, 1,
  // and the pulse needs more than 0.
  const [seen, setSeen] = useState({ value, changes: -1 });
  // Setting state during the render makes React render again at once, without an effect. The
  // condition is what ends this: after the update, `seen.value` equals `value`.
  if (value !== seen.value) setSeen({ value, changes: seen.changes + 1 });
  return seen.changes;
}

const WordsAddedCounterStyles = createStyleSheet(({ colors, fonts }) => ({
  container: { flexDirection: "row", alignItems: "center", gap: 8, marginRight: 15 },
  count: {
    color: colors.primarySupport,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.medium,
  },
}));
