import { useStore } from "zustand";
import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { _ } from "@/i18n/_";
import { AlertDialog } from "./AlertDialog";

/** Shows the first alert of `AlertStore`. Rendered once, above all screens. */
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
  /** Called when the alert is closed without pressing a button, for example with the Escape key. */
  onDismiss: () => void;
}
