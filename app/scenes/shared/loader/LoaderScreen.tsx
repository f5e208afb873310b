import { useStore } from "zustand";
import { LoaderStore } from "@/core/stores/LoaderStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";

/** Covers everything while some screen asks for it. */
export const LoaderScreen = () => {
  const isShown = useStore(LoaderStore, (state) => state.show);
  return isShown ? <QVLoader /> : null;
};
