import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { Keyboard, View } from "react-native";
import { frameOf } from "../frameOf";
import { FILLING, type KeyboardAvoiderProps } from "./KeyboardAvoiderProps";
import { KeyboardHeight } from "./KeyboardHeight";

/**
 * Keeps its children above the keyboard. `KeyboardAvoidingView` only reacts when a keyboard opens
 * or closes: one that stays open from one page or question to the next would cover the new content.
 */
export const KeyboardAvoider = ({ style, children }: KeyboardAvoiderProps) => {
  const view = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  const [measure] = useState(() => () => {
    const keyboard = Keyboard.metrics();
    if (!keyboard || !view.current) return setCovered(0);
    const { y, height } = frameOf(view.current);
    setCovered(Math.max(y + height - keyboard.screenY, 0));
  });

  useLayoutEffect(() => measure(), [measure]);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", measure);
    const hidden = Keyboard.addListener("keyboardDidHide", measure);
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [measure]);

  return (
    <View
      ref={view}
      onLayout={measure}
      style={[FILLING, style, covered > 0 && { paddingBottom: covered }]}
    >
      <KeyboardHeight value={covered}>{children}</KeyboardHeight>
    </View>
  );
};
