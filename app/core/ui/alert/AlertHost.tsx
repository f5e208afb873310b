import { useStore } from "zustand";
import { type AlertButton, AlertStore } from "@/core/stores/AlertStore";
import { _ } from "@/i18n/_";
import { AlertDialog } from "./AlertDialog";

/** Stands once in the application's shell, above all screens. */
export const AlertHost = () => {
  const [alert] = useStore(AlertStore, ({ alerts }) => alerts);
  if (!alert) return null;

  const close = () => AlertStore.getState().closeFirst();
  const given: readonly AlertButton[] = alert.buttons?.length ? alert.buttons : [{ text: _("OK") }];
  const buttons = given.map((button) => ({
    ...button,
    onPress: () => {
      close();
      button.onPress?.();
    },
  }));
  const wayOut = buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style);
  return (
    <AlertDialog
      key={alert.id}
      title={alert.title}
      text={alert.text}
      buttons={buttons}
      isChoiceNeeded={!wayOut}
      onDismiss={wayOut?.onPress ?? close}
    />
  );
};

export interface AlertDialogProps {
  title: string;
  text: string;
  buttons: readonly AlertButton[];
  /** The system's back and the Escape key do nothing. */
  isChoiceNeeded: boolean;
  /** Taken away without a press on a button. */
  onDismiss: () => void;
}
