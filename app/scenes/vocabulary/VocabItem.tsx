/*
 * Draws one word of a list in one of two forms. Normally, a press on the texts reports the word,
 * and a speaker beside them plays it. During editing, the same texts are put into a wrapper that
 * offers deletion, without the press area, fluency bar and speaker. The definition comes from the
 * parent, which also handles presses and deletions.
 */
import { memo, useMemo } from "react";
import { Pressable, Text, View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { EditableCellWrapper } from "@/scenes/shared/cells/EditableCellWrapper";
import { isWithTranscription } from "@/scenes/shared/sentence/CommonSentence";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { Speaker, SpeakerOrientation } from "@/scenes/shared/speaker/Speaker";
import { FluencyBar } from "./FluencyBar";

interface VocabItemProps {
  definition: DefinitionType;
  isEditing: boolean;
  onPress: OnWordPress;
  onDelete: (definitionId: number) => Promise<void>;
}

/** A word in a list. While the list is being edited, the word can only be deleted. */
export const VocabItem = memo((props: VocabItemProps) => {
  // `memo` compares the props one by one, so it saves work only if the parent passes the same
  // `onPress` and `onDelete` functions again. A new function on each render would redraw every
  // row.
  const { definition, isEditing, onPress, onDelete } = props;
  const styles = useStyles(VocabItemStyles);
  // Computed again when another definition object arrives, which also happens when a list reuses
  // this row. Changing a field within the same object wouldn't update the speech.
  const speech = useMemo(() => getSpeechData(definition), [definition]);
  // This return must stay below the hooks: React needs the same hooks in the same order on each
  // render, and `isEditing` can change between two renders.
  if (isEditing)
    return (
      <EditableCellWrapper
        name={new TitlePreparator().getDefinitionTitle(definition)}
        isEditing
        onDelete={() => onDelete(definition.id)}
      >
        <View style={[styles.row, styles.editedRow]}>
          <View style={styles.texts}>
            <VocabTexts definition={definition} />
          </View>
        </View>
      </EditableCellWrapper>
    );
  // The speaker is outside the `Pressable`, so playing a word doesn't also count as pressing it.
  // The fluency bar finds its value by a key made from the id: the definition with id 42 uses
  // `definition-42`.
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        onPress={() => inBackground(onPress({ definition }), [LogTag.EXPLORE])}
        style={styles.texts}
      >
        <VocabTexts definition={definition} />
        <FluencyBar of={`definition-${definition.id}`} style={styles.progress} />
      </Pressable>
      <Speaker data={speech} orientation={SpeakerOrientation.VERTICAL} />
    </View>
  );
});

/**
 * Shared by both forms of the row, so a word's texts stay the same when editing starts.
 */
const VocabTexts = ({ definition }: { definition: DefinitionType }) => {
  const styles = useStyles(VocabItemStyles);
  const titles = new TitlePreparator();
  // The parts are joined with spaces: "a" and "b" become "a b". An empty list gives an empty
  // string, and then the nested `Text` is left out together with the space that separates it from
  // the translation.
  const info = titles.getDefinitionInfoList(definition).join(" ");
  // Selects the `characters` font size. It replaces the size in `title` because it comes later in
  // the style array.
  const isHieroglyphs = LanguageFactory.getHelper().isWithHieroglyph();
  return (
    <>
      <Text {...inLearntLanguage()} style={[styles.title, isHieroglyphs && styles.characters]}>
        {titles.getDefinitionTitle(definition)}
      </Text>
      {isWithTranscription() && !!definition.pinyin && (
        <Text {...inLearntLanguage()} style={styles.pinyin}>
          {definition.pinyin}
        </Text>
      )}
      <Text style={styles.translation}>
        {!!info && <Text style={styles.info}>{info} </Text>}
        {definition.translation}
      </Text>
    </>
  );
};

/**
 * `texts` takes the width that the speaker leaves free. It styles the press area in one form and a
 * plain view in the other, so a change affects both.
 */
const VocabItemStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    minHeight: { S_0: 100, L_744: 90 },
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: 12,
    paddingLeft: { S_0: 20, L_744: 24, XXL_1024: 28 },
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  // As much space on the right as the minus sign takes up on the left.
  editedRow: { paddingRight: 48 },
  texts: { flex: 1, gap: 4, paddingRight: 12 },
  title: {
    alignSelf: "flex-start",
    color: colors.text,
    fontSize: fonts.size.xl,
    textDecorationLine: "underline",
    textDecorationColor: colors.primary,
  },
  characters: { fontSize: fonts.size.dm },
  pinyin: { color: colors.text, fontSize: fonts.size.m },
  translation: { color: colors.text, fontSize: fonts.size.m },
  info: { color: colors.textSecondary },
  progress: { width: { S_0: 50, L_744: 65, XXL_1024: 85 }, marginTop: 4 },
}));
