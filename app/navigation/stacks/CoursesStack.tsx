import { PAGES } from "@/core/routes/PAGES";
import { InfoBarType } from "@/scenes/shared/headers/InfoBar";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

export const CoursesStack = placeholderStack([PAGES.COURSES.STACK], () => (
  <CataloguePlaceholder type={InfoBarType.RIGHT} />
));
