import { type RefObject, useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";

/** The views that the badge for a right answer shouldn't cover, and how important each one is. */
export const uncoveredViews = new Map<RefObject<View | null>, number>();

interface UncoveredProps extends ViewProps {
  ref?: RefObject<View | null>;
  /** Whether it shows the solution. The badge then covers anything else instead. */
  isSolution?: boolean;
}

/** A view that the badge for a right answer covers only if there is no other place for it. */
export const Uncovered = ({ ref, isSolution, ...props }: UncoveredProps) => {
  const own = useRef<View>(null);
  const view = ref ?? own;
  useLayoutEffect(() => {
    uncoveredViews.set(view, isSolution ? 1000 : 10);
    return () => void uncoveredViews.delete(view);
  }, [view, isSolution]);
  return <View ref={view} collapsable={false} {...props} />;
};
