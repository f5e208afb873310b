import { PAGES } from "@/core/routes/PAGES";
import { CataloguePlaceholder } from "./placeholder/CataloguePlaceholder";
import { placeholderStack } from "./placeholder/placeholderStack";

export const CoursesStack = placeholderStack([PAGES.COURSES.STACK], CataloguePlaceholder);
