import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";

/**
 * Calls after each drawing, and when the page is in front again; never while another page covers it.
 * Unlike `useIsFocused` it doesn't draw the page anew because it is covered: that would be a part of
 * the time in which the other one opens.
 */
export function useInFront(act: () => void): void {
  const navigation = useNavigation();
  const actInFront = useEffectEvent(() => {
    if (navigation.isFocused()) act();
  });
  useEffect(() => actInFront());
  useEffect(() => navigation.addListener("focus", () => actInFront()), [navigation]);
}

/**
 * The newest of plain values, but a covered page keeps the one that it shows: lists above it share the
 * learner's choices, and what they change and take back leaves it as it was.
 */
export function useKeptWhileCovered<Value>(newest: Value): Value {
  const navigation = useNavigation();
  const [shown, setShown] = useState(newest);
  const isNew = JSON.stringify(newest) !== JSON.stringify(shown);
  // At once, as nobody would see what is drawn with the value before.
  if (isNew && navigation.isFocused()) setShown(newest);
  useInFront(() => {
    if (isNew) setShown(newest);
  });
  return shown;
}
