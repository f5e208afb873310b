import { FlashList } from "@shopify/flash-list";
import { useCallback, useState } from "react";
import { View } from "react-native";
import type { InBetweenList, TAB } from "@/content/vocabulary/InBetweenController";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import type { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { LookupMultipleDefinitionTooltip } from "@/scenes/shared/lookup/LookupMultipleDefinitionTooltip";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { DialogueItem } from "./DialogueItem";
import { EntityInBetweenStatusIndicator } from "./EntityInBetweenStatusIndicator";
import { InBetweenHead } from "./InBetweenHead";
import { TabsNavigation } from "./TabsNavigation";
import { VocabItem } from "./VocabItem";

interface InBetweenPageProps {
  entity: Entity;
  tabs: readonly TAB[];
  selectedTab: TAB;
  setTab: (tab: TAB) => void;
  list?: InBetweenList;
  isLoading: boolean;
  reload: () => void;
  onEndReached: () => void;
  isEditing: boolean;
  highlightedDefinitionIDs: readonly number[];
  lookupManager: WordLookupManager;
  onWordPress: OnWordPress;
  onDelete: (definitionId: number) => Promise<void>;
}

type Row = InBetweenList["rows"][number];

/**
 * More words are loaded when this many screens are left to scroll, so that learners don't have to
 * wait at the end.
 */
const SCREENS_AHEAD = 4;

const keyOf = ({ id }: Row) => String(id);

/** Shows an item, and below it the words or captions of the selected tab. */
export const InBetweenPage = (props: InBetweenPageProps) => {
  const { entity, list, isEditing, highlightedDefinitionIDs, onWordPress, onDelete } = props;
  const styles = useStyles(InBetweenPageStyles);
  const [headHeight, setHeadHeight] = useState(0);

  const drawRow = useCallback(
    ({ item }: { item: Row }) => {
      if (LingualTypeGuards.isCaptionType(item))
        return (
          <DialogueItem
            caption={item}
            highlightedDefinitionIDs={highlightedDefinitionIDs}
            onWordPress={onWordPress}
          />
        );
      // The list reuses its row components. While it is being edited, each word gets its own one:
      // otherwise, the state of a deleted row would carry over to another word.
      const key = isEditing ? item.id : undefined;
      return (
        <VocabItem
          key={key}
          definition={item}
          isEditing={isEditing}
          onPress={onWordPress}
          onDelete={onDelete}
        />
      );
    },
    [isEditing, highlightedDefinitionIDs, onWordPress, onDelete],
  );

  return (
    <View style={styles.page}>
      <FlashList<Row>
        data={list?.rows}
        keyExtractor={keyOf}
        getItemType={() => props.selectedTab}
        // Otherwise, switching to a tab that contains the same word would scroll to that word, and
        // the tabs might be out of sight.
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={drawRow}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={SCREENS_AHEAD}
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
            <InBetweenHead entity={entity} />
            <TabsNavigation
              tabs={props.tabs}
              selectedTab={props.selectedTab}
              setTab={props.setTab}
            />
          </View>
        }
        ListFooterComponent={
          <EntityInBetweenStatusIndicator
            entity={entity}
            list={list}
            isLoading={props.isLoading}
            reload={props.reload}
            headHeight={headHeight}
          />
        }
      />
      <LookupMultipleDefinitionTooltip
        lookupManager={props.lookupManager}
        tooltipPosition={
          DeviceInfo.isTablet()
            ? WordLookupTooltipPosition.ABOVE_WORD
            : WordLookupTooltipPosition.TOP
        }
      />
    </View>
  );
};

const InBetweenPageStyles = createStyleSheet(() => ({ page: { flex: 1 } }));
