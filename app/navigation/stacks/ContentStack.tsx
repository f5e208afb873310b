import { PAGES } from "@/core/routes/PAGES";
import { placeholderStack } from "./placeholder/placeholderStack";

export const ContentStack = placeholderStack([
  PAGES.CONTENT.INDEX,
  PAGES.CONTENT.RATE,
  PAGES.CONTENT.ADD_TO_PLAYLIST,
  PAGES.PLAYER.STACK,
  PAGES.IN_BETWEEN.STACK,
  PAGES.QUIZ.STACK,
]);
