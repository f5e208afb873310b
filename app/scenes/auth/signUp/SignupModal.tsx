import type { ReactNode } from "react";
import { Modal } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";

interface SignupModalProps {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A sheet that slides up and covers the page. The page keeps its state. */
export const SignupModal = ({ visible, onClose, children }: SignupModalProps) => {
  const styles = useStyles(SignupModalStyles);
  const navigator = useAppNavigator();
  useBackAction(visible, onClose);
  // While the modal is open, phones report the back button only to the modal. Pass the press on to
  // the navigator, so that `useBackAction` works here and in the children.
  const goBack = () => void navigator.back();
  return (
    <Modal visible={visible} animationType="slide" transparent onRequestClose={goBack}>
      <SafeAreaView style={styles.sheet}>{children}</SafeAreaView>
    </Modal>
  );
};

const SignupModalStyles = createStyleSheet(({ colors }) => ({
  sheet: { flex: 1, overflow: "hidden", backgroundColor: colors.background },
}));
