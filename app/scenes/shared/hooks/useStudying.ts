import { useEffect } from "react";
import { StudyingStore } from "@/core/stores/StudyingStore";

/**
 * Marks the learner as studying while a player or quiz is open, so that nothing interrupts them.
 */
export const useStudying = (): void =>
  useEffect(() => {
    StudyingStore.getState().open();
    return () => StudyingStore.getState().close();
  }, []);
