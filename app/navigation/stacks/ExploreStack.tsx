import { PAGES } from "@/core/routes/PAGES";
import { FilterSettingType } from "@/core/shared/FilterSettingType";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButtonFilter";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

const { SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS } = FilterSettingType;

export const ExploreStack = placeholderStack([PAGES.EXPLORE.STACK, PAGES.EXPLORE.LIST], () => (
  <CataloguePlaceholder>
    <BarButtonFilter config={[SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS]} />
  </CataloguePlaceholder>
));
