import { useStore } from "zustand";
import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { _ } from "@/i18n/_";
import { AlertDialog } from "./AlertDialog";

/** Stands once in the application's shell, above all screens. */
export const AlertHost = () => {
  const [alert] = useStore(AlertStore, ({ alerts }) => alerts);
  if (!alert) return null;

  const close = () => AlertStore.getState().closeFirst();
  const buttons: readonly AlertButton[] = alert.buttons?.length
    ? alert.buttons
    : [{ text: _("OK") }];
  return (
    <AlertDialog
      key={alert.id}
      title={alert.title}
      text={alert.text}
      buttons={buttons.map((button) => ({
        ...button,
        onPress: () => {
          close();
          button.onPress?.();
        },
      }))}
      onDismiss={close}
    />
  );
};

export interface AlertDialogProps {
  title: string;
  text: string;
  buttons: readonly AlertButton[];
  /** The system took the alert away without a press. */
  onDismiss: () => void;
}
