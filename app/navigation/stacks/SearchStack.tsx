import { PAGES } from "@/core/routes/PAGES";
import { PlaceholderPage } from "./placeholder/PlaceholderPage";
import { placeholderStack } from "./placeholder/placeholderStack";

export const SearchStack = placeholderStack(
  [
    PAGES.SEARCH.STACK,
    PAGES.SEARCH.CONTENT_TITLE,
    PAGES.SEARCH.CONTENT_GRAMMAR,
    PAGES.SEARCH.DEFINITIONS,
  ],
  () => <PlaceholderPage header={null} />,
);
