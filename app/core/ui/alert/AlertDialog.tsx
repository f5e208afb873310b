import { useId, useLayoutEffect, useRef } from "react";
import { ScrollView, Text, TouchableOpacity, View } from "react-native";
import { useStyles } from "../theme";
import type { AlertDialogProps } from "./AlertDialogProps";
import { AlertDialogStyles } from "./AlertDialogStyles";

/** Fills the window, so that its ground can dim what lies behind. */
const DIALOG_STYLE = {
  width: "100vw",
  height: "100vh",
  maxWidth: "none",
  maxHeight: "none",
  margin: 0,
  padding: 0,
  border: 0,
  background: "transparent",
};

/** Browsers have no alert that looks like the application; theirs keeps the focus inside for us. */
export const AlertDialog = ({ title, text, buttons }: AlertDialogProps) => {
  const styles = useStyles(AlertDialogStyles);
  const dialog = useRef<HTMLDialogElement>(null);
  const [titleId, textId] = [useId(), useId()];
  const onEscape = (buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style))
    ?.onPress;

  useLayoutEffect(() => {
    const shown = dialog.current;
    shown?.showModal();
    // Closing gives the focus back to where it was.
    return () => shown?.close();
  }, []);

  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-labelledby={titleId}
      aria-describedby={textId}
      style={DIALOG_STYLE}
      onCancel={(event) => {
        event.preventDefault();
        onEscape?.();
      }}
    >
      <View style={styles.ground}>
        <View style={styles.box}>
          <Text id={titleId} role="heading" style={styles.title}>
            {title}
          </Text>
          <ScrollView style={styles.scroll}>
            <Text id={textId} style={styles.text}>
              {text}
            </Text>
          </ScrollView>
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <TouchableOpacity
                key={button.text}
                role="button"
                onPress={button.onPress}
                style={[styles.button, button.style !== "cancel" && styles.actionButton]}
              >
                <Text style={button.style === "cancel" ? styles.cancel : styles.action}>
                  {button.text}
                </Text>
              </TouchableOpacity>
            ))}
          </View>
        </View>
      </View>
    </dialog>
  );
};
