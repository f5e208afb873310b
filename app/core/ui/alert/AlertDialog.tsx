/*
 * Draws an alert on the web as a modal dialog that opens when the component mounts and closes when
 * it unmounts. Neither a button nor the Escape key closes the element directly: both report to
 * AlertHost through callbacks, and the dialog goes away once the host stops rendering this alert.
 * The frame comes from shared dialog styles, and the styles at the end add what is particular to
 * alerts.
 */
import { useId, useLayoutEffect, useRef } from "react";
import { ScrollView, Text, View } from "react-native";
import { Touchable } from "../buttons/Touchable";
import { createStyleSheet, useStyles } from "../theme";
import type { AlertDialogProps } from "./AlertHost";
import { DialogBoxStyles } from "./DialogBoxStyles";

/** Makes the dialog fill the window, so that `ground` dims the whole page behind it. */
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

/** An alert in the app's own design. `<dialog>` keeps the focus inside it. */
export const AlertDialog = (props: AlertDialogProps) => {
  // AlertHost has already wrapped each onPress so that it closes the alert before it runs the
  // button's own handler. Button texts serve as React keys, so they must differ within one alert.
  const { title, text, buttons, onDismiss } = props;
  const frame = useStyles(DialogBoxStyles);
  const styles = useStyles(AlertDialogStyles);
  const dialog = useRef<HTMLDialogElement>(null);
  // Unique IDs connect the title and the text to the dialog, so that screen readers announce both.
  const [titleId, textId] = [useId(), useId()];

  // The cleanup of a layout effect runs before React removes the element. With useEffect it would
  // run after the removal, too late for close() to hand back the focus.
  useLayoutEffect(() => {
    const shown = dialog.current;
    // A dialog element stays hidden until it is opened. Opening it as a modal also blocks the page
    // behind it.
    shown?.showModal();
    // Closing the dialog returns the focus to the element that had it before.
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
        // Without this, the browser would close the element by itself while the alert is still
        // rendered.
        event.preventDefault();
        onDismiss();
      }}
    >
      <View style={frame.ground}>
        <View style={[frame.box, styles.box]}>
          <Text id={titleId} role="heading" style={frame.title}>
            {title}
          </Text>
          <ScrollView style={styles.scroll}>
            <Text id={textId} style={styles.text}>
              {text}
            </Text>
          </ScrollView>
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <Touchable
                key={button.text}
                role="button"
                onPress={button.onPress}
                style={[styles.button, button.style !== "cancel" && styles.actionButton]}
              >
                <Text style={button.style === "cancel" ? styles.cancel : styles.action}>
                  {button.text}
                </Text>
              </Touchable>
            ))}
          </View>
        </View>
      </View>
    </dialog>
  );
};

/**
 * The box takes at most 90% of the height. When a long text exceeds that, the scroll area shrinks,
 * so the title and the buttons stay visible. Its flexGrow of 0 keeps the box small for a short
 * text. Buttons that don't fit in one row wrap onto the next.
 */
const AlertDialogStyles = createStyleSheet(({ colors, fonts }) => ({
  box: { maxHeight: "90%" },
  scroll: { flexGrow: 0, flexShrink: 1, marginTop: 10 },
  text: {
    color: colors.text,
    fontSize: { S_0: 16, L_744: 18 },
    lineHeight: { S_0: 23, L_744: 26 },
  },
  buttons: {
    marginTop: 22,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 10,
  },
  button: {
    minWidth: 80,
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
  },
  actionButton: { backgroundColor: colors.primaryDarken },
  action: { color: "#fff", fontSize: 17, fontWeight: fonts.weight.semiBold },
  cancel: { color: colors.text, fontSize: 17 },
}));
