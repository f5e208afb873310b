import { useEffect } from "react";
import { StudyingStore } from "@/core/stores/StudyingStore";

/** For the pages of a player or a quiz: while they are open, nothing may interrupt the learner. */
export const useStudying = (): void =>
  useEffect(() => {
    StudyingStore.getState().open();
    return () => StudyingStore.getState().close();
  }, []);
