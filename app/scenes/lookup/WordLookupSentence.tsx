/*
 * Shows one sentence in a row, with a poster before it if the sentence is a caption. A type guard
 * makes that choice, so one component serves both kinds of sentence. Word presses go straight to
 * the caller's handler, while a press on the play button is passed up together with its caption.
 */
import { View } from "react-native";
import { EntityType } from "@/core/shared/EntityType";
import { Poster } from "@/core/ui/pictures/Poster";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { PlayEntityButton } from "@/scenes/shared/posters/PlayEntityButton";
import { posterAddress } from "@/scenes/shared/posters/posterAddress";
import { SpokenSentence } from "@/scenes/shared/sentence/SpokenSentence";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";

interface WordLookupSentenceProps {
  /**
   * Only a caption has the `contentId` that the poster needs, so the guard must come before any
   * use of it.
   */
  sentence: ExampleType | CaptionType;
  /**
   * Passed on unchanged to the sentence view.
   */
  highlightedDefinitionIDs: readonly number[];
  onWordPress: OnWordPress;
  /**
   * Not called for a plain example, because that has no poster and so no play button.
   */
  onCaptionPress: (caption: CaptionType) => void;
}

/** An example sentence, or a caption with the picture of its item. Its words can be looked up. */
export const WordLookupSentence = (props: WordLookupSentenceProps) => {
  const { sentence, highlightedDefinitionIDs, onWordPress, onCaptionPress } = props;
  const styles = useStyles(WordLookupSentenceStyles);
  return (
    <View style={styles.row}>
      {LingualTypeGuards.isCaptionType(sentence) && (
        <CaptionPoster caption={sentence} onPress={() => onCaptionPress(sentence)} />
      )}
      <SpokenSentence
        sentence={sentence}
        highlightedDefinitionIDs={highlightedDefinitionIDs}
        onWordPress={onWordPress}
      />
    </View>
  );
};

/** The picture of the item that the caption comes from, with a play button. */
const CaptionPoster = (props: { caption: CaptionType; onPress: () => void }) => {
  const styles = useStyles(WordLookupSentenceStyles);
  // The address is built from a type and an ID, so this small object stands in for the item, and
  // nothing has to be loaded from the database for each row. The type is fixed to video for every
  // caption.
  const content = { type: EntityType.VIDEO, getId: () => props.caption.contentId };
  return (
    <Poster url={posterAddress(content)} style={styles.poster}>
      <View style={styles.playPlace}>
        <PlayEntityButton onPress={props.onPress} style={styles.play} />
      </View>
    </Poster>
  );
};

/**
 * The play button lies in a layer that fills the poster, which centers the button whatever the
 * poster's width is. The layer's color is black with an alpha of 1a, which is 26 of 255 or about
 * 10%, so the picture is slightly darkened behind the button.
 */
const WordLookupSentenceStyles = createStyleSheet(({ colors }) => ({
  row: {
    flexDirection: "row",
    alignItems: "flex-start",
    paddingVertical: { S_0: 16, L_744: 22 },
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  poster: {
    width: { S_0: 104, L_744: 180, XXL_1024: 240 },
    marginRight: { S_0: 12, L_744: 20 },
    borderRadius: 8,
    backgroundColor: colors.progressBackground,
  },
  playPlace: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#0000001a",
  },
  play: { width: { S_0: 48, L_744: 60, XXL_1024: 72 } },
}));
