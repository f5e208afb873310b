import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { useModalKeyboard } from "../hooks/useModalKeyboard";
import { useAppNavigator } from "../navigation/useAppNavigator";

interface DialogProps {
  /** The label for screen readers. */
  name?: string;
  /** Called for the Escape key. Leave it out if the learner has to make a choice. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The dialog itself gets the focus when it opens, but only its controls should show a focus ring.
 */
const WITHOUT_FRAME = { outlineWidth: 0 };

/** A dialog on top of a page. It takes the keyboard focus and can be closed with the Escape key. */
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

/** A page that fills the whole window. The Escape key goes back to the page behind it. */
export const DialogPage = ({ name, children }: Pick<DialogProps, "name" | "children">) => {
  const styles = useStyles(DialogPageStyles);
  const navigator = useAppNavigator();
  return (
    <Dialog name={name} onClose={() => navigator.back()} style={styles.page}>
      <SafeAreaView edges={["bottom", "left", "right"]} style={styles.frame}>
        {children}
      </SafeAreaView>
    </Dialog>
  );
};

const DialogPageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  frame: { flex: 1 },
}));
