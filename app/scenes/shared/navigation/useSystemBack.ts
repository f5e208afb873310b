import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { AlertStore } from "@/core/stores/AlertStore";
import { timers } from "@/platform/timers";

type Navigation = NavigationContainerRef<ParamListBase>;
type State = ReturnType<Navigation["getRootState"]>;

const stepsWithin = (state?: State): number => {
  if (!state) return 0;
  const own = state.history ? state.history.length - 1 : state.index;
  return own + stepsWithin(state.routes[state.index]?.state as State);
};

const isAlertOpen = () => AlertStore.getState().alerts.length > 0;

/** How many times the learner can go back before leaving the app. Closing an alert counts, too. */
const stepsBack = (navigation: Navigation): number =>
  stepsWithin(navigation.getRootState()) + Number(isAlertOpen());

const stepsOfBrowser = (): number => history.state?.steps ?? 0;

/**
 * Makes the browser's back button work like that of a phone. The browser's history gets one entry
 * for each possible step back. The entries are added after a press, because browsers skip entries
 * that a page adds without one.
 */
export const useSystemBack = (navigation: Navigation) => {
  useEffect(() => {
    let isReturning = false;

    const follow = () => {
      if (isReturning) return;
      const steps = stepsBack(navigation);
      for (let step = stepsOfBrowser() + 1; step <= steps; step++) {
        history.pushState({ steps: step }, "");
      }
      isReturning = stepsOfBrowser() > steps;
      if (isReturning) history.go(steps - stepsOfBrowser());
    };

    const onBrowserMoved = () => {
      if (!isReturning) {
        const steps = stepsBack(navigation) - stepsOfBrowser();
        if (isAlertOpen()) AlertStore.getState().dismissFirst();
        else for (let step = 0; step < steps; step++) navigation.goBack();
      }
      isReturning = false;
      follow();
    };

    follow();
    // Adding an entry to the browser's history is slow, so the page is rendered first.
    let waiting: ReturnType<typeof timers.after> | undefined;
    const followSoon = () => {
      waiting ??= timers.after(0, () => {
        waiting = undefined;
        follow();
      });
    };
    const endFollowing = [
      navigation.addListener("state", followSoon),
      AlertStore.subscribe(followSoon),
    ];
    addEventListener("popstate", onBrowserMoved);
    return () => {
      for (const end of endFollowing) end();
      if (waiting) timers.cancel(waiting);
      removeEventListener("popstate", onBrowserMoved);
    };
  }, [navigation]);
};
