import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { timers } from "@/platform/timers";

type Navigation = NavigationContainerRef<ParamListBase>;
type State = ReturnType<Navigation["getRootState"]>;

/** How often one can go back before the application would be left. */
const stepsBack = (state?: State): number => {
  if (!state) return 0;
  const own = state.history ? state.history.length - 1 : state.index;
  return own + stepsBack(state.routes[state.index]?.state as State);
};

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
      const steps = stepsBack(navigation.getRootState());
      for (let step = stepsOfBrowser() + 1; step <= steps; step++) {
        history.pushState({ steps: step }, "");
      }
      isReturning = stepsOfBrowser() > steps;
      if (isReturning) history.go(steps - stepsOfBrowser());
    };

    const onBrowserMoved = () => {
      if (!isReturning) {
        const steps = stepsBack(navigation.getRootState()) - stepsOfBrowser();
        for (let step = 0; step < steps; step++) navigation.goBack();
      }
      isReturning = false;
      follow();
    };

    follow();
    // The browser takes its time for a new entry: the page comes first.
    let waiting: ReturnType<typeof timers.after> | undefined;
    const endFollowing = navigation.addListener("state", () => {
      waiting ??= timers.after(0, () => {
        waiting = undefined;
        follow();
      });
    });
    addEventListener("popstate", onBrowserMoved);
    return () => {
      endFollowing();
      if (waiting) timers.cancel(waiting);
      removeEventListener("popstate", onBrowserMoved);
    };
  }, [navigation]);
};
