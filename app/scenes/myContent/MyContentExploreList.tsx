/*
 * Loads all sections for the current filter and level and shows them below the word lists. The
 * data passes through three components: the outer one picks the filter and level, the middle one
 * loads, and the inner one draws the sections and handles presses. Edits raise a reload flag,
 * which loads the sections again without a new mount. A press prepares the player's queue from
 * everything on the page, and the "Edit" button hands over to the list page through a global
 * store.
 */
import { ScrollView } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import {
  isRemovable,
  MyContentController,
  type MyContentSectionData,
} from "@/catalogue/myContent/MyContentController";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { PAGES } from "@/core/routes/PAGES";
import type { ContentFilterProgress } from "@/core/shared/contentFilters";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ExploreFilterStore } from "@/core/stores/ExploreFilterStore";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { EntityInformer } from "@/database/entities/EntityInformer";
import type { MediaTag } from "@/database/entities/tags";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButton";
import { InfoBar } from "@/scenes/shared/headers/InfoBar";
import { useFrozenWhileCovered } from "@/scenes/shared/hooks/useFocusedEffect";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { CONTENT_FILTER_CONFIG } from "@/scenes/shared/lists/CONTENT_FILTER_CONFIG";
import { ExploreSkeleton } from "@/scenes/shared/lists/ExploreSkeleton";
import { NoContentView } from "@/scenes/shared/lists/NoContentView";
import { Section } from "@/scenes/shared/lists/Section";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { VocabSection } from "./VocabSection";

/** Sections with at least this many items have a "See All" button. */
const PAGE_FROM = 5;

/**
 * The learner's word lists, and below them the items that they have used, saved, created or
 * downloaded.
 */
export const MyContentExploreList = () => {
  const styles = useStyles(MyContentStyles);
  const progress = useStore(ExploreFilterStore, ({ filters }) => filters.progress);
  const level = useStore(CurrentUserStore, (state) => state.level);
  // Both the key and the props of the sections come from this one object, so a new mount and the
  // choices it loads with change together.
  const shown = useFrozenWhileCovered({ progress, level });

  return (
    <SafeAreaView edges={["top"]} style={styles.page}>
      <InfoBar>
        <BarButtonFilter config={CONTENT_FILTER_CONFIG.MyContent} />
      </InfoBar>
      {/* A new filter or level scrolls back to the top, but an edit doesn't. */}
      <LoadedSections key={`${shown.progress}_${shown.level}`} {...shown} />
    </SafeAreaView>
  );
};

/**
 * An instance sees only one filter and one level, because both are part of its `key`. Another
 * choice mounts a new instance, which starts without a value and shows the skeleton.
 */
const LoadedSections = (choices: { progress: ContentFilterProgress; level: number }) => {
  const { progress, level } = choices;
  const reloadFlags = useStore(MyContentSectionsStore, ({ sections }) => sections);
  const load = () => new MyContentController(progress, level).loadAllSections();
  // For that reason the filter and the level aren't dependencies here, and only the reload flag
  // starts another load.
  const { value: sections } = useLoaded(load, [reloadFlags], LogTag.EXPLORE);
  if (sections) return <MyContentSections sections={sections} />;
  return (
    <DelayRender>
      <ExploreSkeleton />
    </DelayRender>
  );
};

/**
 * Shared by the word lists and the sections: both report presses to the same handler, so the queue
 * is prepared the same way for each.
 */
const MyContentSections = ({ sections }: { sections: readonly MyContentSectionData[] }) => {
  const styles = useStyles(MyContentStyles);
  const navigator = useAppNavigator();

  const onCellPressed = useStableCallback((tag: MediaTag) => {
    // Makes the player continue with the next video or audio on this page.
    new EntityListQueueManager().prepareListQueueManager(
      sections.flatMap(({ entities }) => entities),
    );
    // Only playlists are opened from here. For other types this handler does no more than prepare
    // the queue.
    if (EntityInformer.typeByTag(tag) === EntityType.PLAYLIST)
      navigator.go(PAGES.MY_CONTENT.PLAYLIST_ENTITY, { tag });
  });

  // Returns the props for the button in a section's header, at most one of them. With 5 items a
  // section gets "See All"; with 4 it gets "Edit" if one of them can be removed, and otherwise no
  // button.
  const actionsOf = ({ type, title, itemsCount, entities }: MyContentSectionData) => {
    const open = () => void navigator.go(PAGES.MY_CONTENT.LIST, { type, title });
    // Editing happens on the list page and not here. The store is set before the navigation, so
    // that page is already in editing mode when it opens.
    const edit = () => {
      ListEditingStore.getState().setIsEditing(true);
      open();
    };
    // Comes first, so a long section doesn't get "Edit" even if its items are removable. The list
    // page has an edit button of its own.
    if (itemsCount >= PAGE_FROM) return { onSeeAll: open };
    // One removable item is enough. The list page then decides for each item whether it can be
    // deleted.
    return entities.some((entity) => isRemovable(type, entity)) ? { onEdit: edit } : {};
  };

  // The word lists are shown even if there are no sections, so the message about missing content
  // appears below them and doesn't replace them.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
      <VocabSection onCellPressed={onCellPressed} />
      {sections.map((section) => (
        <Section
          key={section.key}
          title={section.title}
          entities={section.entities}
          {...actionsOf(section)}
          onCellPressed={onCellPressed}
        />
      ))}
      {sections.length === 0 && <NoContentView />}
    </ScrollView>
  );
};

/**
 * `flexGrow` lets the content fill the height of the page when there are few sections, and still
 * scroll when there are many.
 */
const MyContentStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  sections: { flexGrow: 1 },
}));
