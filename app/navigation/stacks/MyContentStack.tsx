import { PAGES } from "@/core/routes/PAGES";
import { FilterSettingType } from "@/core/shared/contentFilters";
import { BarButtonFilter } from "@/scenes/shared/headers/BarButton";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

export const MyContentStack = placeholderStack(
  [PAGES.MY_CONTENT.STACK, PAGES.MY_CONTENT.LIST, PAGES.MY_CONTENT.PLAYLIST_ENTITY],
  () => (
    <CataloguePlaceholder>
      <BarButtonFilter config={[FilterSettingType.PROGRESS]} />
    </CataloguePlaceholder>
  ),
);
