import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { timers } from "@/platform/timers";

export const DOUBLE_PRESS = 250;

/**
 * Lies over what has just appeared: the second half of a double press was meant for what stood
 * there before, and would skip a question that nobody has seen.
 */
export const DoublePressGuard = () => {
  const [isOn, setIsOn] = useState(true);
  useEffect(() => {
    const timer = timers.after(DOUBLE_PRESS, () => setIsOn(false));
    return () => timers.cancel(timer);
  }, []);
  return isOn && <View collapsable={false} style={StyleSheet.absoluteFill} />;
};
