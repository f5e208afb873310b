/*
 * Loads one definition and shows its card, with example sentences below it if the definition has
 * them and uses them. If the word was tapped in an item, the loaded definition starts a second
 * load, which adds the word to the vocabulary and yields the status for the undo toast. One lookup
 * manager connects the words tapped in the sentences with the tooltip. A failed definition load
 * replaces the whole view with a message that can load it again.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { inBackground } from "@/api/inBackground";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { LogTag } from "@/core/shared/LogTag";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import { VocabAppender } from "@/player/lookup/VocabAppender";
import { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { PlayerStarterManager } from "@/player/PlayerStarterManager";
import { DefinitionCard } from "@/scenes/shared/definition/DefinitionCard";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { LookupMultipleDefinitionTooltip } from "@/scenes/shared/lookup/LookupMultipleDefinitionTooltip";
import { AddUndoToast } from "./AddUndoToast";
import { LookupSentences } from "./LookupSentences";

interface WordLookupCoreProps {
  /**
   * Read when the component mounts: the appender below keeps the first value, and the load doesn't
   * list it as a dependency. Another word needs a new mount.
   */
  definitionId: number;
  /**
   * The item in which the word was tapped. If set, the word is added to the vocabulary, with a link
   * to this item.
   */
  contentId?: number;
  navigator: AppNavigator;
}

export const WordLookupCore = ({ definitionId, contentId, navigator }: WordLookupCoreProps) => {
  const styles = useStyles(WordLookupCoreStyles);
  // Created once per mount, because the sentences report taps to the same instance that the
  // tooltip reads. A new manager on each render would separate the two.
  const [lookupManager] = useState(() => new WordLookupManager(navigator));
  // Undo and remove must go to the instance that added the word, so it is kept in state too.
  const [appender] = useState(() => new VocabAppender(definitionId));
  const found = useLoaded(
    () => new DefinitionsFetcher().fetchDefinitionsByIDs([definitionId]),
    [],
    LogTag.PLAYER,
  );
  // Adds the word once its meaning has loaded: doing both at the same time would delay the meaning.
  const keep = async () => (contentId && found.value ? appender.add(contentId) : undefined);
  // Runs first while `found.value` is still undefined and gives undefined, so no toast is shown.
  // When the definition arrives, the dependency changes and the second run adds the word. Without
  // a `contentId`, that run gives undefined as well.
  const kept = useLoaded(keep, [found.value], LogTag.PLAYER);
  // One ID was requested, so the first entry is the word. If the list is empty, the scroll view
  // stays empty.
  const definition = found.value?.[0];
  // Starts the player at the pressed caption and passes the other captions along. The promise goes
  // to `inBackground`, because a press handler has nothing that could await it.
  const play = (caption: CaptionType, captions: readonly CaptionType[]) => {
    const starter = new PlayerStarterManager(navigator);
    inBackground(starter.startPlayCaptions(definitionId, caption, captions), [LogTag.PLAYER]);
  };

  // Compared with undefined, so that a falsy failure value would count as a failure too.
  if (found.failure !== undefined)
    return <FailureMessage failure={found.failure} reload={found.reload} />;
  return (
    <View style={styles.body}>
      {kept.value !== undefined && (
        <AddUndoToast
          status={kept.value}
          onUndoPressed={() => appender.undo()}
          onRemovePressed={() => appender.remove()}
        />
      )}
      <ScrollView contentContainerStyle={styles.content}>
        {definition && (
          <>
            <DefinitionCard definition={definition} isShowPoster />
            <View style={styles.arrow} />
            <View style={styles.sentences}>
              {Boolean(definition.hasExamples && definition.useExamples) && (
                <LookupSentences
                  definition={definition}
                  onWordPress={(tap) => lookupManager.onWordPressed(tap)}
                  onPlay={play}
                />
              )}
            </View>
          </>
        )}
      </ScrollView>
      <LookupMultipleDefinitionTooltip lookupManager={lookupManager} />
    </View>
  );
};

/**
 * With no width and borders of 12 on the left, right and bottom, the box becomes a triangle that
 * is 24 wide and 12 high and points up. It has the color of the sentence area, so the two look
 * like one shape.
 */
const ARROW = 12;

const WordLookupCoreStyles = createStyleSheet(({ colors }) => ({
  body: { flex: 1 },
  content: { flexGrow: 1 },
  arrow: {
    width: 0,
    alignSelf: "center",
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderBottomWidth: ARROW,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    borderBottomColor: colors.lightGray,
  },
  sentences: {
    flexGrow: 1,
    paddingHorizontal: { S_0: 16, L_744: 40, XXL_1024: 80 },
    paddingBottom: 90,
    backgroundColor: colors.lightGray,
  },
}));
