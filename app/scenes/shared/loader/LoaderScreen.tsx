import { useStore } from "zustand";
import { LoaderStore } from "@/core/stores/LoaderStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";

/**
 * Covers the whole app with a loader after `AppNavigator.showLoader`, until `hideLoader` is called.
 */
export const LoaderScreen = () => {
  const isShown = useStore(LoaderStore, (state) => state.show);
  return isShown ? <QVLoader /> : null;
};
