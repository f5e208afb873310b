import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { AlertStore } from "@/core/stores/AlertStore";

/**
 * Text fields and dialogs handle all keys. Buttons and links only handle the keys that press them.
 */
const TAKING_ALL = "input, textarea, [role=dialog]";
const TAKING_PRESSES = "button, a, [role=button]";

/** Reports the keys that are pressed while the page is in front, unless an element handles them. */
export const useHardwareKeys = (onKey: (key: string) => void) => {
  const isInFront = useIsFocused();
  const press = useEffectEvent(onKey);

  useEffect(() => {
    if (!isInFront) return;
    const onKeyDown = ({ key, target, repeat, altKey, ctrlKey, metaKey }: KeyboardEvent) => {
      const isPress = key === "Enter" || key === " ";
      const takers = isPress ? `${TAKING_ALL}, ${TAKING_PRESSES}` : TAKING_ALL;
      const isTaken = target instanceof Element && target.closest(takers) !== null;
      const isShortcut = altKey || ctrlKey || metaKey;
      const isAlertOpen = AlertStore.getState().alerts.length > 0;
      if (isTaken || isShortcut || isAlertOpen || (isPress && repeat)) return;
      press(key);
    };
    addEventListener("keydown", onKeyDown);
    return () => removeEventListener("keydown", onKeyDown);
  }, [isInFront]);
};
