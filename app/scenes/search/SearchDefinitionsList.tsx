/*
 * Builds the page with all words found for the term in the route. SearchListLayout runs the search
 * and calls the function below only if something was found, so the list needs no empty state of
 * its own.
 */
import { FlatList } from "react-native";
import { SearchManager } from "@/catalogue/search/SearchManager";
import { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import type { PAGES } from "@/core/routes/PAGES";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { ListDefinitionCell } from "./ListDefinitionCell";
import { SEARCH_TITLES } from "./SEARCH_TITLES";
import { SearchListLayout } from "./SearchListLayout";

/** All words that the search has found. */
export const SearchDefinitionsList = () => {
  const term = useAppNavigator<typeof PAGES.SEARCH.DEFINITIONS>().getRouteParam("term") ?? "";
  // The id becomes a string because FlatList expects string keys. The first render draws 14 rows:
  // with a minimum height of 48 each, they fill at least 672.
  return (
    <SearchListLayout
      title={_(SEARCH_TITLES[SearchSectionType.WORD])}
      term={term}
      load={() => new SearchManager().searchAllDefinitions(term)}
    >
      {(definitions) => (
        <FlatList
          data={definitions}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <ListDefinitionCell definition={item} searchTerm={term} />}
          initialNumToRender={14}
        />
      )}
    </SearchListLayout>
  );
};
