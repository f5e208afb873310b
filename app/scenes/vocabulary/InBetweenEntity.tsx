import { useCallback, useEffect, useState } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import {
  InBetweenController,
  isTabEditable,
  TAB,
  tabsOf,
} from "@/content/vocabulary/InBetweenController";
import { DevTools } from "@/core/developer/DevTools";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { QVSvgEdit } from "@/core/ui/icons/QVSvgEdit";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { WordLookupManager, type WordTapOptions } from "@/player/lookup/WordLookupManager";
import { EntityButton, EntityButtons } from "@/scenes/shared/headers/EntityButtons";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { InBetweenPage } from "./InBetweenPage";

/** The page with the words and captions of an item, or with one of the learner's word lists. */
export const InBetweenEntity = () => {
  const navigator = useAppNavigator<typeof PAGES.IN_BETWEEN.INDEX>();
  const tag = navigator.getRouteParam("tag");
  const styles = useStyles(InBetweenStyles);
  // Reloads the item when these counts change. They are refreshed whenever a word is added or
  // removed, so they also signal changes to the learner's own sets.
  const counts = useStore(SystemFlashcardsStore, ({ data }) => data);
  const { value, failure, reload } = useLoaded(
    async () => (tag ? EntityCreator.getByTag(tag) : undefined),
    [tag, counts],
    LogTag.EXPLORE,
  );
  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
      {value ? <InBetween entity={value} navigator={navigator} /> : <NavigationHeader />}
      {!value && failure !== undefined && <FailureMessage failure={failure} reload={reload} />}
    </SafeAreaView>
  );
};

const NO_IDS: number[] = [];

/** Returns the IDs of the words that the learner has added from this item. */
function useAddedWords(entity: Entity): readonly number[] {
  const added = useStore(VocabAddedStore, ({ vocabData }) => vocabData);
  const load = async () =>
    entity.content
      ? new VocabFetcher().fetchDefinitionIDs(User.getCurrent().id, entity.getId())
      : NO_IDS;
  return useLoaded(load, [entity, added], LogTag.EXPLORE).value ?? NO_IDS;
}

const InBetween = ({ entity, navigator }: { entity: Entity; navigator: AppNavigator }) => {
  const tag = entity.getTag(true);
  const styles = useStyles(InBetweenStyles);
  const { colors } = useTheme();
  const tabs = tabsOf(entity);
  const [selectedTab, setTab] = useState(tabs[0] ?? TAB.VOCAB);
  const [isEditing, setIsEditing] = useState(false);
  const [lookupManager] = useState(() => new WordLookupManager(navigator));
  const [controller] = useState(() => {
    // Called when the item has been downloaded again. Replaces this page with one that loads the
    // new version.
    const startAnew = () => void navigator.replace(PAGES.IN_BETWEEN.INDEX_NO_ANIM, { tag });
    return new InBetweenController(entity, () => timers.after(0, startAnew));
  });
  const addedWords = useAddedWords(entity);
  // Loads added words again when they change, because learners can remove a word on its own page.
  const shownWords = selectedTab === TAB.ADDED_VOCAB ? addedWords : NO_IDS;
  const load = () => controller.load(selectedTab);
  const list = useLoaded(load, [selectedTab, shownWords, entity], LogTag.EXPLORE);

  const read = list.value?.tab === selectedTab ? list.value : undefined;
  const shown =
    list.failure === undefined ? read : { tab: selectedTab, rows: [], failure: list.failure };

  const isStanding = list.value !== undefined;
  useEffect(() => {
    // Preloading reads all lists, which may be long, so it waits until the first one is shown.
    if (isStanding) inBackground(controller.preloadSpeech(), [LogTag.SPEAKER]);
  }, [isStanding, controller]);

  const { reload } = list;
  const readOn = () => read && controller.showMore(read) && reload();
  const deleteWord = useCallback(
    async (definitionId: number) => {
      await controller.deleteDefinitionFromEntity(definitionId);
      reload();
    },
    [controller, reload],
  );
  /**
   * Opens the page of a word. If the word was added from this item, that page can remove it again,
   * for which it needs the item's ID.
   */
  const lookUp = useCallback(
    (tap: WordTapOptions) => {
      const id = WordLookupManager.getDefinitionIdFromOptions(tap) ?? 0;
      const parentContentId = addedWords.includes(id) ? entity.getId() : undefined;
      controller.forgetWords();
      return lookupManager.onWordPressed({ ...tap, parentContentId });
    },
    [lookupManager, controller, addedWords, entity],
  );

  const isEditable = isTabEditable(entity, selectedTab);
  const buttons = (
    <View style={styles.buttons}>
      <EntityButtons
        entity={entity}
        color={colors.primarySupport}
        onRatePress={() => navigator.go(PAGES.CONTENT.RATE, { tag })}
        onAddToPress={() => navigator.go(PAGES.CONTENT.ADD_TO_PLAYLIST, { tag })}
        onDeveloperPress={
          DevTools.getCurrent() && (() => navigator.go(PAGES.DEVTOOLS.QUIZ, { tag }))
        }
      />
      {isEditable && (
        <EntityButton
          name={_("Edit")}
          Icon={QVSvgEdit}
          color={colors.primarySupport}
          onPress={() => setIsEditing(!isEditing)}
        />
      )}
    </View>
  );
  return (
    <>
      <NavigationHeader rightButton={{ component: buttons }} />
      <InBetweenPage
        entity={entity}
        tabs={tabs}
        selectedTab={selectedTab}
        setTab={setTab}
        list={shown}
        isLoading={list.isLoading}
        reload={reload}
        onEndReached={readOn}
        isEditing={isEditing && isEditable}
        highlightedDefinitionIDs={addedWords}
        lookupManager={lookupManager}
        onWordPress={lookUp}
        onDelete={deleteWord}
      />
    </>
  );
};

const InBetweenStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.lightGray },
  buttons: { flexDirection: "row" },
}));
