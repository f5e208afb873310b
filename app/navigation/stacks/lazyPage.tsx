import { type ComponentType, useEffect, useState } from "react";
import { View } from "react-native";
import { attempt } from "@/core/logging/attempt";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { timers } from "@/platform/timers";

const LazyPageStyles = createStyleSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
}));

/** Browsers fetch the code of a page, which fails without network. */
const NEXT_TRY = 2000;

/** Each makes one lazy page ready to be shown at once. */
export const pageLoaders: (() => Promise<void>)[] = [];

const EmptyPage = () => <View style={useStyles(LazyPageStyles).ground} />;

/**
 * A page whose code is loaded when it is first shown: the application starts with little. Not with
 * React's own `lazy`, which keeps what is shown meanwhile for a third of a second at least.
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
