import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";
import type { View } from "react-native";
import { AlertStore } from "@/core/stores/AlertStore";

/**
 * Calls `onClose` for the Escape key, unless another page or an alert is in front. Moves the focus
 * to the view that gets the returned ref, and back to where it was when the component unmounts.
 */
export const useModalKeyboard = (onClose: () => void) => {
  const view = useRef<View>(null);
  const isInFront = useIsFocused();
  const close = useEffectEvent(() => {
    if (isInFront) onClose();
  });

  useEffect(() => {
    const opener = document.activeElement;
    const onKeyDown = ({ key }: KeyboardEvent) => {
      const isUnderAlert = AlertStore.getState().alerts.length > 0;
      if (key === "Escape" && !isUnderAlert) close();
    };
    view.current?.focus();
    addEventListener("keydown", onKeyDown);
    return () => {
      removeEventListener("keydown", onKeyDown);
      if (opener instanceof HTMLElement) opener.focus();
    };
  }, []);
  return view;
};
