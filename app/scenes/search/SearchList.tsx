/*
 * Shows the search page and searches again with each change of the term. HeaderSearch reports the
 * typed text, prepareTerm turns it into the term, and useLoaded runs the search for it, and again
 * when one of two store flags changes. The outcome goes to Results, which shows up to three
 * sections or SearchWelcome. A failure takes their place only if there are no earlier results to
 * keep.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { SearchManager, type SearchResults } from "@/catalogue/search/SearchManager";
import { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import { LogTag } from "@/core/shared/LogTag";
import { ListSectionsStore, MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { HeaderSearch } from "./HeaderSearch";
import { SearchBusy } from "./SearchBusy";
import { SearchSection } from "./SearchSection";
import { SearchWelcome } from "./SearchWelcome";

/** Searches for words and items while the learner is typing. */
export const SearchList = () => {
  const styles = useStyles(SearchListStyles);
  // Kept in state, so the same manager serves all searches of this page and whatever it holds
  // survives from one letter to the next.
  const [manager] = useState(() => new SearchManager());
  const [term, setTerm] = useState("");
  const reloadFlag = useStore(ListSectionsStore, ({ sections }) => sections.explore);
  // Searches again when the learner's flashcard sets have changed: they can be among the results.
  const setsFlag = useStore(MyContentSectionsStore, ({ sections }) => sections.flashcards);
  // An empty term finds nothing, but prepares the search before the learner types the first letter.
  const found = useLoaded(() => manager.search(term), [term, reloadFlag, setsFlag], LogTag.SEARCH);
  // If results with a term are still held, they stay in view when a later search fails. Results of
  // the empty term don't count, so a failure right after them is shown.
  const isFailed = !!found.failure && !found.value?.term;

  // With an empty term, neither a failure nor old results appear, just the hints. The loading sign
  // stands beside the ScrollView, not in it, so it keeps its place while the results scroll.
  return (
    <SafeAreaView edges={["top"]} style={styles.page}>
      <HeaderSearch onUpdate={(text) => setTerm(SearchManager.prepareTerm(text))} />
      <View style={styles.results}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={styles.content}
        >
          {isFailed && term ? (
            <FailureMessage failure={found.failure ?? ""} reload={found.reload} />
          ) : (
            <Results results={term ? found.value : undefined} />
          )}
        </ScrollView>
        {found.isLoading && (
          <DelayRender>
            <SearchBusy />
          </DelayRender>
        )}
      </View>
    </SafeAreaView>
  );
};

/** The search results, or `SearchWelcome` if there are none. */
const Results = ({ results }: { results?: SearchResults }) => {
  // The term comes from the results, not from the field, so the rows get the term they were found
  // with. While there is no value yet, the term is empty: the learner sees the hints and not a
  // message that nothing was found.
  const { term = "", definitions = [], entityTitle = [], entityGrammar = [] } = results ?? {};
  if (!definitions.length && !entityTitle.length && !entityGrammar.length)
    return <SearchWelcome term={term} />;
  // All three sections can be listed without a check, as SearchSection renders nothing for an
  // empty one.
  return (
    <>
      <SearchSection type={SearchSectionType.WORD} term={term} definitions={definitions} />
      <SearchSection type={SearchSectionType.CONTENT_TITLE} term={term} entities={entityTitle} />
      <SearchSection
        type={SearchSectionType.CONTENT_GRAMMAR}
        term={term}
        entities={entityGrammar}
      />
    </>
  );
};

const SearchListStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  results: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 20 },
}));
