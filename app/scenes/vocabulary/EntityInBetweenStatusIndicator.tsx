import { ActivityIndicator, useWindowDimensions, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import type { InBetweenList } from "@/content/vocabulary/InBetweenController";
import { TAB } from "@/content/vocabulary/InBetweenController";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { FailureMessage, PageMessage } from "@/scenes/shared/loading/PageMessage";

interface StatusIndicatorProps {
  entity: Entity;
  /** Undefined while the tab is loading for the first time. */
  list?: InBetweenList;
  isLoading: boolean;
  reload: () => void;
  /** The height of everything above the list. */
  headHeight: number;
}

const SMALLEST_HEIGHT = 200;
const BARS_HEIGHT = 200;

/**
 * Shown below the list, or instead of it: a loading indicator, an error message, or a text that
 * explains why the list is empty.
 */
export const EntityInBetweenStatusIndicator = (props: StatusIndicatorProps) => {
  const { entity, list, isLoading, reload, headHeight } = props;
  const styles = useStyles(StatusStyles);
  const window = useWindowDimensions();
  if (list && list.rows.length > 0 && list.failure === undefined) return null;
  const isAwaited = !list || (isLoading && list.failure !== undefined);
  const minHeight = Math.max(SMALLEST_HEIGHT, window.height - headHeight - BARS_HEIGHT);
  return (
    <View style={[styles.box, { minHeight }]}>
      {isAwaited && <ActivityIndicator size="large" accessibilityLabel={_("Loading")} />}
      {!isAwaited && list.failure !== undefined && (
        <FailureMessage failure={list.failure} reload={reload} />
      )}
      {!isAwaited && list.failure === undefined && (
        <PageMessage {...emptyMessage(entity, list.tab)} />
      )}
    </View>
  );
};

function emptyMessage(entity: Entity, tab: TAB) {
  if (EntityInformer.create(entity).isAllowedAddedVocabTab())
    return {
      picture: IMAGE_ASSETS.ICO_NO_FEATURED_WORDS,
      text: _(
        "Encountered an unfamiliar word while watching? Add it here, and we'll help you learn it after the video!",
      ),
    };
  const isDialogue = tab === TAB.DIALOGUE;
  return { text: isDialogue ? _("No captions") : _("There are no words in this flashcard set.") };
}

const StatusStyles = createStyleSheet(() => ({
  // Don't center the message horizontally here: phones would make it as high as the whole list, and
  // learners couldn't scroll to its text.
  box: { justifyContent: "center" },
}));
