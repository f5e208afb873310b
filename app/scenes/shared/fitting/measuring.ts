import type { RefObject } from "react";
import type { ScrollView, View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";

/** A scroll view with a method that React Native's types lack. */
export interface MeasurableScrollView extends ScrollView {
  /** Returns the view with the whole content, including what is scrolled out of sight. */
  getInnerViewRef(): View | null;
}

export const heightOf = (view?: View | null) => (view ? frameOf(view).height : 0);

export const contentHeight = (scrollView: RefObject<MeasurableScrollView | null>) =>
  heightOf(scrollView.current?.getInnerViewRef());
