import { PAGES } from "@/core/routes/PAGES";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

export const ExploreStack = placeholderStack(
  [PAGES.EXPLORE.STACK, PAGES.EXPLORE.LIST],
  CataloguePlaceholder,
);
