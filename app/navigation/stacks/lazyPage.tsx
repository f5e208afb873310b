import { type ComponentType, useEffect, useState } from "react";
import { View } from "react-native";
import { attempt } from "@/core/logging/attempt";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { timers } from "@/platform/timers";

const LazyPageStyles = createStyleSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
}));

/**
 * In milliseconds. If a page's code can't be loaded, the next attempt starts after this time.
 * Browsers download the code, which fails offline.
 */
const NEXT_TRY = 2000;

/** Functions that load the code of the pages in advance, one for each page. */
export const pageLoaders: (() => Promise<void>)[] = [];

const EmptyPage = () => <View style={useStyles(LazyPageStyles).ground} />;

/**
 * Creates a page whose code is loaded when it is first shown, so that the app starts faster.
 * React's own `lazy` would show the placeholder for at least a third of a second.
 */
export function lazyPage<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType = EmptyPage,
) {
  let Page: ComponentType<Props> | undefined;
  const loadPage = async () => {
    Page ??= await load();
  };
  pageLoaders.push(loadPage);

  return function LazyPage(props: Props) {
    const [isLoaded, setIsLoaded] = useState(Page !== undefined);
    useEffect(() => {
      if (isLoaded) return;
      let isWanted = true;
      const tryToLoad = async () => {
        await attempt("Loading a page", async () => {
          await loadPage();
          setIsLoaded(true);
        });
        if (!Page && isWanted) timers.after(NEXT_TRY, tryToLoad);
      };
      void tryToLoad();
      return () => {
        isWanted = false;
      };
    }, [isLoaded]);
    return Page ? <Page {...props} /> : <Meanwhile />;
  };
}
