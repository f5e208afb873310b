import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";

/**
 * Calls `act` after each render and when the page comes to the front again, but never while another
 * page covers it. Unlike `useIsFocused`, this doesn't re-render a page when it is covered, which
 * would delay the page that is opening.
 */
export function useFocusedEffect(act: () => void): void {
  const navigation = useNavigation();
  const actInFront = useEffectEvent(() => {
    if (navigation.isFocused()) act();
  });
  useEffect(() => actInFront());
  useEffect(() => navigation.addListener("focus", () => actInFront()), [navigation]);
}

/**
 * Returns `newest`, which must be plain data, but keeps the previous value while another page
 * covers this one. If the covering page changes the filters and then changes them back, this page
 * doesn't have to load again.
 */
export function useFrozenWhileCovered<Value>(newest: Value): Value {
  const navigation = useNavigation();
  const [shown, setShown] = useState(newest);
  const isNew = JSON.stringify(newest) !== JSON.stringify(shown);
  // Set during the render, so that React doesn't display the old value first.
  if (isNew && navigation.isFocused()) setShown(newest);
  useFocusedEffect(() => {
    if (isNew) setShown(newest);
  });
  return shown;
}
