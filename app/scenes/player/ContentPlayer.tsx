import { PAGES } from "@/core/routes/PAGES";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { BasicContentPlayer } from "./BasicContentPlayer";

const usePlayerPage = () => {
  const navigator = useAppNavigator<typeof PAGES.PLAYER.INDEX>();
  const { entityTag = "", options } = navigator.getRouteParams() ?? {};
  return { navigator, entityTag, options };
};

/**
 * Plays an item. The daily-goal page then replaces the player, so that going back doesn't open it
 * again.
 */
export const ContentPlayer = () => {
  const { navigator, entityTag, options } = usePlayerPage();
  const goOn = () =>
    void navigator.replace(PAGES.PLAYER.DAILY_GOAL, { entityTag, isFromQuiz: false, options });
  return <BasicContentPlayer entityTag={entityTag} options={options} onEnd={goOn} />;
};

/** Plays an item after a quiz. Then the page closes, which leads back to the quiz results. */
export const OneTimeContentPlayer = () => {
  const { entityTag, options } = usePlayerPage();
  return <BasicContentPlayer entityTag={entityTag} options={options} />;
};
