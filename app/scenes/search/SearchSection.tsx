/*
 * Shows a preview of one type of result: a heading, the first rows and, if there are more, a
 * button to the full page. SearchList puts three of these below each other and passes either
 * definitions or entities to each, while the type decides about heading, button text and target
 * page. The full page gets the term and not the results, so it searches again.
 */
import { Text, View } from "react-native";
import { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import { PAGES } from "@/core/routes/PAGES";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { ListCell } from "@/scenes/shared/cells/ListCell";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { ListDefinitionCell } from "./ListDefinitionCell";
import { SEARCH_TITLES } from "./SEARCH_TITLES";

const { WORD, CONTENT_TITLE } = SearchSectionType;

/** The number of results shown. If the search has returned more, a button opens all of them. */
const SHOWN = 2;

interface SearchSectionProps {
  type: SearchSectionType;
  term: string;
  /**
   * Used with the type WORD; the two content types pass entities instead.
   */
  definitions?: readonly DefinitionType[];
  entities?: readonly Entity[];
}

/** The first results of one type, with a button that opens the page with all of them. */
export const SearchSection = (props: SearchSectionProps) => {
  const { type, term, definitions = [], entities = [] } = props;
  const styles = useStyles(SearchSectionStyles);
  const navigator = useAppNavigator();
  // Works for both kinds because a list that isn't passed is empty. With 3 entities, count is 0 +
  // 3, so two rows and the button appear; with 2, both rows appear and no button.
  const count = definitions.length + entities.length;
  // Must stay below the hooks: React needs them to run in the same order in each render, also when
  // a section becomes empty.
  if (count === 0) return null;

  const seeAll = () => {
    if (type === WORD) return navigator.go(PAGES.SEARCH.DEFINITIONS, { term });
    // Renamed because CONTENT_TITLE already stands for the section type in this file, not for a
    // page.
    const { CONTENT_TITLE: BY_TITLE, CONTENT_GRAMMAR: BY_GRAMMAR } = PAGES.SEARCH;
    // The type goes along because SearchContentList chooses its title and its search by it.
    return navigator.go(type === CONTENT_TITLE ? BY_TITLE : BY_GRAMMAR, { term, type });
  };

  return (
    <View>
      <Text role="heading" style={styles.title}>
        {_(SEARCH_TITLES[type])}
      </Text>
      {definitions.slice(0, SHOWN).map((definition) => (
        <ListDefinitionCell key={definition.id} definition={definition} searchTerm={term} />
      ))}
      {entities.slice(0, SHOWN).map((entity) => (
        <ListCell key={entity.getTag()} entity={entity} />
      ))}
      {count > SHOWN && (
        <Touchable role="button" onPress={seeAll} style={styles.button}>
          <Text style={styles.buttonText}>
            {_(type === WORD ? uiText("See all words / phrases") : uiText("See all content"))}
          </Text>
          <QVSvgArrow direction="right" style={styles.arrow} />
        </Touchable>
      )}
    </View>
  );
};

const SearchSectionStyles = createStyleSheet(({ colors, fonts }) => ({
  title: {
    paddingTop: { S_0: 20, L_744: 26 },
    paddingBottom: { S_0: 8, L_744: 12 },
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
    color: colors.textSecondary,
    fontSize: fonts.size.s,
    fontWeight: fonts.weight.semiBold,
    textTransform: "uppercase",
  },
  button: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
  },
  buttonText: {
    color: colors.primarySupport,
    fontSize: fonts.size.m,
    fontWeight: fonts.weight.semiBold,
  },
  arrow: { width: { S_0: 14, L_744: 18 }, color: colors.primarySupport },
}));
