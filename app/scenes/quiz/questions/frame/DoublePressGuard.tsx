import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { timers } from "@/platform/timers";

export const DOUBLE_PRESS = 250;

/**
 * Blocks presses on new content for a moment. Otherwise, the second half of a double press could
 * skip a question that the learner hasn't seen yet.
 */
export const DoublePressGuard = () => {
  const [isOn, setIsOn] = useState(true);
  useEffect(() => {
    const timer = timers.after(DOUBLE_PRESS, () => setIsOn(false));
    return () => timers.cancel(timer);
  }, []);
  return isOn && <View collapsable={false} style={StyleSheet.absoluteFill} />;
};
