/*
 * Edits a draft of the list filters and writes it out when the learner confirms. The draft starts
 * from the stored filters and the followed genres, and the sections from FILTER_BLOCKS change it
 * through a shared callback. The header button is linked to the page by an event on eventBus, and
 * the listener for it stores the draft and goes back. Leaving the page in another way drops the
 * draft.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import type { PAGES } from "@/core/routes/PAGES";
import { ExploreFilterStore, type ExploreFilters } from "@/core/stores/ExploreFilterStore";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { SettingsPageStyles } from "@/core/ui/tables/SettingsPageLayout";
import { UIGroupedTable } from "@/core/ui/tables/UIGroupedTable";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { DialogPage } from "@/scenes/shared/overlay/Dialog";
import { RecombeeEventSender } from "@/sync/events/RecombeeEventSender";
import { FILTER_BLOCKS } from "./filterBlocks";

/**
 * Returns the current filters. Topics and formats aren't taken from the store, because they can
 * also be chosen on other pages, such as during the sign-up.
 */
const currentFilters = (): ExploreFilters => ({
  ...ExploreFilterStore.getState().filters,
  topics: [...GenresLoader.getSubscribedIDs("topic")],
  formats: [...GenresLoader.getSubscribedIDs("format")],
});

/**
 * A constant outside the component can't reach the draft, so the button emits an event and the
 * mounted page does the saving.
 */
const DONE_BUTTON = { onPress: () => eventBus.emit(BROADCAST_EVENTS.ON_FILTER_DONE_PRESS) };

/** Lets the learner sort and filter lists. The changes apply when "Done" is pressed. */
export const ContentListFilter = () => {
  const styles = useStyles(SettingsPageStyles);
  const navigator = useAppNavigator<typeof PAGES.MODAL.CONTENT_FILTER>();
  // The function itself is passed, not its result, so the filters are read once, at the first
  // render, and later changes elsewhere don't overwrite the draft.
  const [filters, setFilters] = useState(currentFilters);
  // The route decides which sections appear and in what order. Without the parameter the table is
  // empty.
  const settings = navigator.getRouteParam("filters") ?? [];
  // Merges into the latest draft, so a section passes only its own field and two changes in a row
  // don't undo each other.
  const change = (changed: Partial<ExploreFilters>) =>
    setFilters((old) => ({ ...old, ...changed }));

  const save = useEffectEvent(() => {
    // Stored first, because the genre update below gets no arguments and can't see a draft that
    // exists only in this component.
    ExploreFilterStore.getState().setFilters(filters);
    GenresLoader.updateSubscribedGenres();
    RecombeeEventSender.getInstance().setSortingFilter(filters.sorting);
    navigator.back();
  });
  // Subscribes once, at mount. As an effect event, save still reads the filters of the latest
  // render; a plain closure would store those of the first.
  useEffect(() => eventBus.on(BROADCAST_EVENTS.ON_FILTER_DONE_PRESS, () => save()), []);

  return (
    <DialogPage name={_("Filter")}>
      <NavigationHeader
        title={_("Settings")}
        leftButton={null}
        rightButton={DONE_BUTTON}
        showLine
      />
      <UIGroupedTable
        data={settings.map((setting) => FILTER_BLOCKS[setting]?.(filters, change))}
        scrollStyle={styles.scrollContainer}
      />
    </DialogPage>
  );
};
