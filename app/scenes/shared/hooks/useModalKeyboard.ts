import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";
import type { View } from "react-native";
import { AlertStore } from "@/core/stores/AlertStore";

/**
 * The Escape key closes a page that lies above another one. The focus comes into it, to the view
 * that gets the reference, and at its end goes back to where it was.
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
