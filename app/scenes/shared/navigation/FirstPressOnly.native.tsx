import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { type PropsWithChildren, useEffect, useRef } from "react";
import { type GestureResponderEvent, type NativeTouchEvent, StyleSheet, View } from "react-native";

type FirstPressOnlyProps = PropsWithChildren<{ navigation: NavigationContainerRef<ParamListBase> }>;

/** From touch to touch, in milliseconds and in points. */
const DOUBLE_PRESS = 400;
const SAME_PLACE = 40;

const isRepeated = (touch: NativeTouchEvent, before?: NativeTouchEvent) =>
  before !== undefined &&
  touch.timestamp - before.timestamp < DOUBLE_PRESS &&
  Math.hypot(touch.pageX - before.pageX, touch.pageY - before.pageY) < SAME_PLACE;

/** Phones report no double presses: two touches in one place are one. */
export const FirstPressOnly = ({ navigation, children }: FirstPressOnlyProps) => {
  const hasMoved = useRef(false);
  const lastTouch = useRef<NativeTouchEvent>(undefined);
  useEffect(
    () =>
      navigation.addListener("state", () => {
        hasMoved.current = true;
      }),
    [navigation],
  );

  /** A touch that is taken here presses nothing below. */
  const isTaken = ({ nativeEvent }: GestureResponderEvent) => {
    if (hasMoved.current && isRepeated(nativeEvent, lastTouch.current)) return true;
    hasMoved.current = false;
    lastTouch.current = nativeEvent;
    return false;
  };

  return (
    <View style={styles.all} onStartShouldSetResponderCapture={isTaken}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ all: { flex: 1 } });
