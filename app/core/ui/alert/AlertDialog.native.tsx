import { useEffect, useEffectEvent } from "react";
import { Alert } from "react-native";
import type { AlertDialogProps } from "./AlertHost";

export const AlertDialog = ({ title, text, buttons, onDismiss }: AlertDialogProps) => {
  const show = useEffectEvent(() => Alert.alert(title, text, [...buttons], { onDismiss }));
  useEffect(() => show(), []);
  return null;
};
