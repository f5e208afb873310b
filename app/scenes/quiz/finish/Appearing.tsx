import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";

interface AppearingProps {
  delay: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const APPEAR_ANIMATION_DURATION_MS = 400;

/** Fades in after a delay. With different delays, elements appear one after the other. */
export const Appearing = (props: AppearingProps) => (
  <AnimationFadeInOut duration={APPEAR_ANIMATION_DURATION_MS} {...props} />
);
