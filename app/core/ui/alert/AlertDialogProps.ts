import type { AlertButton } from "@/core/stores/AlertStore";

export interface AlertDialogProps {
  title: string;
  text: string;
  buttons: readonly AlertButton[];
  /** The system took the alert away without a press. */
  onDismiss: () => void;
}
