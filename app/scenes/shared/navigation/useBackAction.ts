import { usePreventRemove } from "@react-navigation/native";
import { useEffect, useState } from "react";

const active: object[] = [];

/**
 * Takes the system's back for as long as it is active. Where several are, as with a sheet over a form,
 * the latest has it alone.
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
