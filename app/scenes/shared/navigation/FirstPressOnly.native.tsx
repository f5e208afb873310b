import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { type PropsWithChildren, useEffect, useRef } from "react";
import { type GestureResponderEvent, type NativeTouchEvent, StyleSheet, View } from "react-native";

type FirstPressOnlyProps = PropsWithChildren<{ navigation: NavigationContainerRef<ParamListBase> }>;

/** In milliseconds. Two touches in the same place within this time are a double tap. */
const DOUBLE_PRESS = 400;
/** In layout points. Two touches closer to each other than this are in the same place. */
const SAME_PLACE = 40;

const isRepeated = (touch: NativeTouchEvent, before?: NativeTouchEvent) =>
  before !== undefined &&
  touch.timestamp - before.timestamp < DOUBLE_PRESS &&
  Math.hypot(touch.pageX - before.pageX, touch.pageY - before.pageY) < SAME_PLACE;

/**
 * Ignores the second half of a double tap if the first one has opened or closed a page: it would
 * press something on the new page. Phones don't report double taps, so they are detected here.
 */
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

  /** Returning true captures the touch, so that it doesn't press anything. */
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
