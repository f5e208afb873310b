import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useModalKeyboard } from "@/scenes/shared/hooks/useModalKeyboard";

interface DialogProps {
  /** For screen readers, which pass over the page behind. */
  name?: string;
  /** Left out where the learner has to choose. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The focus that it holds shows on its controls. */
const WITHOUT_FRAME = { outlineWidth: 0 };

/** Lies above a page and has the keyboard for itself; the escape key closes it. */
export const Dialog = ({ name, onClose, style, children }: DialogProps) => {
  const view = useModalKeyboard(() => onClose?.());
  return (
    <View
      ref={view}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={name}
      style={[WITHOUT_FRAME, style]}
    >
      {children}
    </View>
  );
};
