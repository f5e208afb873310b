import { useCallback, useLayoutEffect, useRef } from "react";

/**
 * Calls the newest action, but is the same function at each drawing: for components that are drawn
 * again only when what they are given changes. Not for use while drawing.
 */
export function useSameFunction<Values extends unknown[]>(
  action: (...values: Values) => void,
): (...values: Values) => void {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  return useCallback((...values) => latest.current(...values), []);
}
