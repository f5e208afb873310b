/*
 * Builds the page that lists all content found for a term. The route gives the term and the kind
 * of search, and both go to SearchManager, while SearchListLayout waits for the results and
 * reports failures. Once there are results, Rows draws them and fills the queue on a press.
 */
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { SearchManager } from "@/catalogue/search/SearchManager";
import { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import type { PAGES } from "@/core/routes/PAGES";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { EntityListView } from "@/scenes/shared/lists/EntityListView";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { SEARCH_TITLES } from "./SEARCH_TITLES";
import { SearchListLayout } from "./SearchListLayout";

/** All items that match the search term: either by title, or by vocabulary and grammar. */
export const SearchContentList = () => {
  const navigator = useAppNavigator<typeof PAGES.SEARCH.CONTENT_TITLE>();
  const term = navigator.getRouteParam("term") ?? "";
  // Without a type in the route, the page searches by title.
  const type = navigator.getRouteParam("type") ?? SearchSectionType.CONTENT_TITLE;
  return (
    <SearchListLayout
      title={_(SEARCH_TITLES[type])}
      term={term}
      load={() => new SearchManager().searchAllContent(term, type)}
    >
      {(entities) => <Rows entities={entities} />}
    </SearchListLayout>
  );
};

/**
 * A component of its own because it calls a hook. SearchListLayout calls its children function
 * only if there are results, so a hook in that function would run in some renders and not in
 * others.
 */
const Rows = ({ entities }: { entities: readonly Entity[] }) => {
  // Hands over the whole list, not just the pressed item.
  const fillQueue = useStableCallback(() =>
    new EntityListQueueManager().prepareListQueueManager(entities),
  );
  return <EntityListView entities={entities} onCellPressed={fillQueue} />;
};
