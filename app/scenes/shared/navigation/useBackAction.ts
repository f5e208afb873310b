import { usePreventRemove } from "@react-navigation/native";
import { useEffect, useState } from "react";

const active: object[] = [];

/**
 * While `isActive` is true, going back calls `onBack` instead of leaving the page. If several
 * components use this at the same time, such as a sheet on top of a form, only the latest one is
 * called.
 */
export function useBackAction(isActive: boolean, onBack: () => void): void {
  const [token] = useState(() => ({}));

  useEffect(() => {
    if (!isActive) return;
    active.push(token);
    return () => void active.splice(active.indexOf(token), 1);
  }, [isActive, token]);

  usePreventRemove(isActive, () => {
    if (active.at(-1) === token) onBack();
  });
}
