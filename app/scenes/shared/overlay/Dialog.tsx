import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { useModalKeyboard } from "../hooks/useModalKeyboard";
import { useAppNavigator } from "../navigation/useAppNavigator";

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

/** A dialog that fills the window and is a page of its own. */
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
