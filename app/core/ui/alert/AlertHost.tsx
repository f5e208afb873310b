import { useStore } from "zustand";
import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { _ } from "@/i18n/_";
import { AlertDialog } from "./AlertDialog";

/** Stands once in the application's shell, above all screens. */
export const AlertHost = () => {
  const [alert] = useStore(AlertStore, ({ alerts }) => alerts);
  if (!alert) return null;

  const { closeFirst, dismissFirst } = AlertStore.getState();
  const given: readonly AlertButton[] = alert.buttons?.length ? alert.buttons : [{ text: _("OK") }];
  const buttons = given.map((button) => ({
    ...button,
    onPress: () => {
      closeFirst();
      button.onPress?.();
    },
  }));
  return (
    <AlertDialog
      key={alert.id}
      title={alert.title}
      text={alert.text}
      buttons={buttons}
      onDismiss={dismissFirst}
    />
  );
};

export interface AlertDialogProps {
  title: string;
  text: string;
  buttons: readonly AlertButton[];
  /** Taken away without a press on a button. */
  onDismiss: () => void;
}
