import type { ReactNode } from "react";
import { Pressable } from "react-native";

interface LongPressableProps {
  onLongPress?: () => void;
  children: ReactNode;
}

/** Only developers know of it: keyboards and screen readers pass it by. */
export const LongPressable = ({ onLongPress, children }: LongPressableProps) =>
  onLongPress ? (
    <Pressable accessible={false} tabIndex={-1} onLongPress={onLongPress}>
      {children}
    </Pressable>
  ) : (
    children
  );
