/*
 * Draws one row of a word list and leads to the word's page when pressed. The caller hands over a
 * definition and the term it was found with; the term goes to both texts of the row, the title
 * made by TitlePreparator and the translation below it. SearchSection and SearchDefinitionsList
 * share this row, so a change here shows in the short list and in the full one.
 */
import { memo } from "react";
import { inBackground } from "@/api/inBackground";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { TermText } from "@/scenes/shared/cells/TermText";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

interface ListDefinitionCellProps {
  definition: DefinitionType;
  searchTerm: string;
}

/** A word with its translation. Pressing it opens the page of the word. */
export const ListDefinitionCell = memo(({ definition, searchTerm }: ListDefinitionCellProps) => {
  const styles = useStyles(ListDefinitionCellStyles);
  const navigator = useAppNavigator();
  // The lookup manager is created per press, not per row, so drawing a long list builds none. The
  // handler doesn't wait for the lookup: inBackground takes over the promise.
  const open = () =>
    inBackground(new WordLookupManager(navigator).onWordPressed({ definition, lookupOnly: true }));

  // Only the title gets the props for the learnt language. A missing translation becomes an empty
  // text.
  return (
    <Touchable role="button" onPress={open} style={styles.cell}>
      <TermText
        {...inLearntLanguage()}
        text={new TitlePreparator().getDefinitionTitle(definition)}
        term={searchTerm}
        style={styles.title}
      />
      <TermText text={definition.translation ?? ""} term={searchTerm} style={styles.translation} />
    </Touchable>
  );
});

const ListDefinitionCellStyles = createStyleSheet(({ colors, fonts }) => ({
  cell: {
    minHeight: 48,
    justifyContent: "center",
    gap: 3,
    paddingVertical: { S_0: 11, L_744: 15 },
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  title: { color: colors.text, fontSize: fonts.size.l, fontWeight: fonts.weight.semiBold },
  translation: { color: colors.textSecondary, fontSize: fonts.size.m },
}));
