/**
 * Names the kinds of search results; `searchAllContent` treats every value except CONTENT_TITLE as
 * a grammar search.
 */
export enum SearchSectionType {
  WORD = "SearchSectionTypeWORD",
  CONTENT_TITLE = "SearchSectionTypeCONTENT_TITLE",
  CONTENT_GRAMMAR = "SearchSectionTypeCONTENT_GRAMMAR",
}
