/*
 * Frames a page of results: a header and, below it, one of four states. useLoaded runs the
 * caller's load function; the page then shows the results, a message for an empty list, the
 * failure with a way to reload, or the loading sign. A failure is shown only if there is no list,
 * not even an empty one.
 */
import type { ReactElement } from "react";
import { View } from "react-native";
import { LogTag } from "@/core/shared/LogTag";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { SearchBusy } from "./SearchBusy";
import { SearchWelcome } from "./SearchWelcome";

interface SearchListLayoutProps<Result> {
  title: string;
  term: string;
  load: () => Promise<Result[]>;
  /** Renders the results. Not called if there are none. */
  children: (results: Result[]) => ReactElement;
}

/** A page with all search results of one type. */
export const SearchListLayout = <Result,>(props: SearchListLayoutProps<Result>) => {
  // The comma after the type parameter keeps TSX from reading it as a JSX element.
  const { title, term, load, children } = props;
  const styles = useStyles(SearchListLayoutStyles);
  // Callers pass a new load function with each render, so it is left out of the list: a new term
  // starts a new search, a mere render doesn't.
  const { value: results, failure, reload } = useLoaded(load, [term], LogTag.SEARCH);
  // SearchBusy is placed absolutely, 8 from the top of its parent. The plain View around it puts
  // that parent below the header; directly in the page, the sign would cover the header.
  return (
    <View style={styles.page}>
      <NavigationHeader title={title} showLine />
      {results && results.length > 0 && children(results)}
      {results?.length === 0 && <SearchWelcome term={term} />}
      {!results && failure && <FailureMessage failure={failure} reload={reload} />}
      {!results && !failure && (
        <View>
          <DelayRender>
            <SearchBusy />
          </DelayRender>
        </View>
      )}
    </View>
  );
};

const SearchListLayoutStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
}));
