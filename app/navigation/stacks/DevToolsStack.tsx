import { PAGES } from "@/core/routes/PAGES";
import { placeholderStack } from "./placeholder/placeholderStack";

export const DevToolsStack = placeholderStack([
  PAGES.DEVTOOLS.INDEX,
  PAGES.DEVTOOLS.QUIZ,
  PAGES.DEVTOOLS.QUIZ_DEFINITION,
]);
