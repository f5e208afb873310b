import { type DependencyList, type EffectCallback, useEffect, useRef } from "react";

/** Runs at each change of the watched values, and never for the first ones. */
export const useNonInitialEffect = (effect: EffectCallback, watched?: DependencyList): void => {
  const isFirstRun = useRef(true);

  useEffect(() => {
    if (!isFirstRun.current) return effect();
    isFirstRun.current = false;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what it watches
  }, watched);
};
