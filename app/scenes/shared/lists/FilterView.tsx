/*
 * Provides two controls that narrow down lists, one by progress and one by content type. Both read
 * their value from `ExploreFilterStore` and write the choice back to it, so they keep no copy and
 * every mounted control shows the same choice. Only the progress filter can be switched off from
 * elsewhere, through an event.
 */
import { type ComponentType, useEffect, useState } from "react";
import { Pressable, View } from "react-native";
import { useStore } from "zustand";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { ContentFilterProgress, ContentFilterType } from "@/core/shared/contentFilters";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { SegmentedControl } from "@/core/ui/buttons/SegmentedControl";
import type { KindIconProps } from "@/core/ui/icons/KindTile";
import { QVSvgAudio } from "@/core/ui/icons/QVSvgAudio";
import { QVSvgCourse } from "@/core/ui/icons/QVSvgCourse";
import { QVSvgFlashcards } from "@/core/ui/icons/QVSvgFlashcards";
import { QVSvgVideo } from "@/core/ui/icons/QVSvgVideo";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { PROGRESS_CHOICES } from "./PROGRESS_CHOICES";

interface KindChoice {
  type: ContentFilterType;
  title: string;
  Icon: ComponentType<KindIconProps>;
}

/**
 * The order here is the order on the screen. Types must be unique, because they are also the React
 * keys. Titles are translated during render and not here, where the lookup would happen just once,
 * when the module loads.
 */
const KIND_CHOICES: readonly KindChoice[] = [
  { type: ContentFilterType.ALL, title: uiText("All"), Icon: QVSvgCourse },
  { type: ContentFilterType.VIDEO, title: uiText("Video"), Icon: QVSvgVideo },
  { type: ContentFilterType.AUDIO, title: uiText("Audio"), Icon: QVSvgAudio },
  { type: ContentFilterType.FLASHCARDS, title: uiText("Flashcard"), Icon: QVSvgFlashcards },
];

/** Filters items by the learner's progress. All lists share the filter. */
export const ProgressFilter = () => {
  const styles = useStyles(FilterViewStyles);
  // Without a selector, any change in the store renders this again. Each control passes only its
  // own field to `setFilters` and relies on it to keep the others.
  const { filters, setFilters } = useStore(ExploreFilterStore);
  // Local to this control, so it starts enabled on each mount until an event says otherwise.
  const [isDisabled, setIsDisabled] = useState(false);
  // An event without a value enables the control again. React uses the result of `eventBus.on` as
  // the cleanup, so it has to be the function that removes the listener.
  useEffect(
    () =>
      eventBus.on(BROADCAST_EVENTS.TOGGLE_FILTER_DISABLE, (value = false) => setIsDisabled(value)),
    [],
  );
  // If the stored progress has no segment, "All" is highlighted instead of nothing. This affects
  // only the display: the store keeps its value until the learner chooses a segment.
  const isKnown = PROGRESS_CHOICES.some(({ value }) => value === filters.progress);
  return (
    <View style={styles.bar}>
      <SegmentedControl
        name={_("Progress")}
        segments={PROGRESS_CHOICES.map(({ value, title }) => ({ value, title: _(title) }))}
        value={isKnown ? filters.progress : ContentFilterProgress.ALL}
        onChange={(progress) => setFilters({ progress })}
        disabled={isDisabled}
      />
    </View>
  );
};

/** Filters items by type, such as video or audio. All lists share the filter. */
export const ContentTypeFilter = () => {
  const styles = useStyles(FilterViewStyles);
  const { colors } = useTheme();
  const { filters, setFilters } = useStore(ExploreFilterStore);
  return (
    <View role="radiogroup" aria-label={_("Content type")} style={styles.kinds}>
      {KIND_CHOICES.map(({ type, title, Icon }) => {
        // The chosen kind passes no color, which leaves the color to the icon itself. The others
        // are grey.
        const isChosen = type === filters.contentType;
        return (
          <Pressable
            key={type}
            role="radio"
            aria-checked={isChosen}
            onPress={() => setFilters({ contentType: type })}
            style={styles.kind}
          >
            <Icon style={styles.icon} color={isChosen ? undefined : colors.gray45} />
            <FittedText text={_(title)} style={[styles.title, isChosen && styles.titleChosen]} />
          </Pressable>
        );
      })}
    </View>
  );
};

const FilterViewStyles = createStyleSheet(({ colors, fonts }) => ({
  bar: {
    paddingVertical: 8,
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
    backgroundColor: colors.background,
  },
  kinds: { flexDirection: "row", paddingBottom: 8, backgroundColor: colors.background },
  kind: { flex: 1, minHeight: 56, alignItems: "center", justifyContent: "center", gap: 4 },
  icon: { width: { S_0: 22, L_744: 26, XXL_1024: 32 } },
  title: { color: colors.textSecondary, fontSize: fonts.size.s },
  titleChosen: { color: colors.text, fontWeight: fonts.weight.bold },
}));
