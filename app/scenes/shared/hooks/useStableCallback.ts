import { useCallback, useLayoutEffect, useRef } from "react";

/**
 * Returns a function that always calls the latest `action` but never changes itself, so that it
 * doesn't make memoized components re-render. It must not be called during a render.
 */
export function useStableCallback<Values extends unknown[]>(
  action: (...values: Values) => void,
): (...values: Values) => void {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  return useCallback((...values) => latest.current(...values), []);
}
