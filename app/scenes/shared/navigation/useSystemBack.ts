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

/** How often one can go back before the application would be left. An alert is one step more. */
const stepsBack = (navigation: Navigation): number =>
  stepsWithin(navigation.getRootState()) + Number(isAlertOpen());

const stepsOfBrowser = (): number => history.state?.steps ?? 0;

/**
 * The browser's back button does what the phone's does. The browser keeps an entry for each step,
 * since only entries that follow a press are sure to be stopped at.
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
    // The browser takes its time for a new entry: the page comes first.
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
