import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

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
