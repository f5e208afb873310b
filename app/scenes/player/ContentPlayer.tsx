import { PAGES } from "@/core/routes/PAGES";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { BasicContentPlayer } from "./BasicContentPlayer";

const usePlayerPage = () => {
  const navigator = useAppNavigator<typeof PAGES.PLAYER.INDEX>();
  const { entityTag = "", options } = navigator.getRouteParams() ?? {};
  return { navigator, entityTag, options };
};

/** Makes room for the page of the daily goal: who goes back from there has seen the content. */
export const ContentPlayer = () => {
  const { navigator, entityTag, options } = usePlayerPage();
  const goOn = () =>
    void navigator.replace(PAGES.PLAYER.DAILY_GOAL, { entityTag, isFromQuiz: false, options });
  return <BasicContentPlayer entityTag={entityTag} options={options} onEnd={goOn} />;
};

/** Leads back to the quiz from which it was opened. */
export const OneTimeContentPlayer = () => {
  const { entityTag, options } = usePlayerPage();
  return <BasicContentPlayer entityTag={entityTag} options={options} />;
};
