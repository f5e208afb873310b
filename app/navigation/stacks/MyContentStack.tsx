import { PAGES } from "@/core/routes/PAGES";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

export const MyContentStack = placeholderStack(
  [PAGES.MY_CONTENT.STACK, PAGES.MY_CONTENT.LIST, PAGES.MY_CONTENT.PLAYLIST_ENTITY],
  CataloguePlaceholder,
);
