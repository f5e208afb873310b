import { PAGES } from "@/core/routes/PAGES";
import { placeholderStack } from "./placeholder/placeholderStack";

export const PlayerStack = placeholderStack([
  PAGES.PLAYER.INDEX,
  PAGES.PLAYER.SUBTITLES,
  PAGES.PLAYER.DAILY_GOAL,
  PAGES.WORD_LOOKUP.STACK,
]);
