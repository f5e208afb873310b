import { useContext, useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { Column } from "./fitting";

/** All essential views, and how important it is that the badge doesn't cover them. */
export const essentials = new Map<View, number>();

/**
 * Use it for everything that a learner needs. Each time it renders, the question is fitted again. The
 * badge for a right answer only covers it if there is no better place, the solution last of all.
 *
 * Don't create one in `QuestionArea` itself: both would make each other render again, forever.
 */
export const Essential = ({ isSolution, ...props }: ViewProps & { isSolution?: boolean }) => {
  const ref = useRef<View>(null);
  const { fitAgain } = useContext(Column);
  useLayoutEffect(() => {
    fitAgain();
    const view = ref.current;
    if (!view) return;
    essentials.set(view, isSolution ? 1000 : 10);
    return () => void essentials.delete(view);
  });
  return <View ref={ref} collapsable={false} {...props} />;
};
