import { useEffect } from "react";
import { StudyingStore } from "@/core/stores/StudyingStore";

/** For the pages of a player or a quiz: as long as they are there, the learner isn't disturbed. */
export const useStudying = (): void =>
  useEffect(() => {
    StudyingStore.getState().open();
    return () => StudyingStore.getState().close();
  }, []);
