/*
 * Shows the alert through the system's own dialog and renders nothing itself.
 */
import { useEffect, useEffectEvent } from "react";
import { Alert } from "react-native";
import type { AlertDialogProps } from "./AlertHost";

export const AlertDialog = (props: AlertDialogProps) => {
  const { title, text, buttons, onDismiss } = props;
  // Reads the current props without being a dependency, so the alert opens once per mount.
  // AlertHost mounts anew for each alert ID.
  const show = useEffectEvent(() =>
    Alert.alert(title, text, [...buttons], { cancelable: true, onDismiss }),
  );
  useEffect(() => show(), []);
  return null;
};
