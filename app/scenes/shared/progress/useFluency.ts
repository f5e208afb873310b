import { useEffect } from "react";
import { useStore } from "zustand";
import type { FluencyType } from "@/core/shared/FluencyType";
import { FluencyStore } from "@/core/stores/FluencyStore";
import { type FluencyKey, FluencyManager } from "@/database/fluency/FluencyManager";

/** How well the learner knows a word or caption. Re-renders the component when this changes. */
export const useFluency = (key: FluencyKey): FluencyType | undefined => {
  const row = useStore(FluencyStore, ({ data }) => data[key]);
  const isMissing = !row;
  useEffect(() => {
    if (isMissing) new FluencyManager().load(key);
  }, [key, isMissing]);
  return row;
};
