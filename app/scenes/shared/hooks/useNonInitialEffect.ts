import { type DependencyList, type EffectCallback, useEffect, useRef } from "react";

/** Like `useEffect`, but doesn't run after the first render. */
export const useNonInitialEffect = (effect: EffectCallback, watched?: DependencyList): void => {
  const isFirstRun = useRef(true);

  useEffect(() => {
    if (!isFirstRun.current) return effect();
    isFirstRun.current = false;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller passes the dependencies
  }, watched);
};
