/*
 * Asks for a name in a modal dialog. The text belongs to the caller: it comes in as value, and
 * each edit goes out through onChange. A single check, isNamed, governs both the Save button and
 * the done key of the keyboard, so neither can save a blank name. The Cancel button, the back
 * action and the modal's close request all end in onCancel.
 */
import { useEffect, useRef } from "react";
import { Modal, Text, TextInput, View } from "react-native";
import { DialogBoxStyles } from "@/core/ui/alert/DialogBoxStyles";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";

interface NamePromptProps {
  title: string;
  description: string;
  value: string;
  onChange: (name: string) => void;
  onSave: () => void;
  onCancel: () => void;
}

/** In milliseconds. The field gets the focus after this time, when the dialog has faded in. */
const FOCUS_DELAY = 300;

export const NamePrompt = (props: NamePromptProps) => {
  const { title, description, onSave, onCancel } = props;
  const frame = useStyles(DialogBoxStyles);
  const styles = useStyles(NamePromptStyles);
  const field = useRef<TextInput>(null);
  // Trims for the check only: three spaces count as no name, while " Verbs " is accepted and stays
  // in the caller's state with its spaces. Without a name, the done key keeps the focus in the
  // field, so the keyboard stays open.
  const isNamed = props.value.trim() !== "";
  useBackAction(true, onCancel);

  useEffect(() => {
    const timer = timers.after(FOCUS_DELAY, () => field.current?.focus());
    // A dialog that closes within the 300 milliseconds must not leave a timer behind.
    return () => timers.cancel(timer);
  }, []);

  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <KeyboardAvoider style={frame.ground}>
        <View style={frame.box}>
          <Text role="heading" style={frame.title}>
            {title}
          </Text>
          <Text style={styles.description}>{description}</Text>
          <TextInput
            ref={field}
            value={props.value}
            onChangeText={props.onChange}
            aria-label={description}
            selectTextOnFocus
            returnKeyType="done"
            submitBehavior={isNamed ? "blurAndSubmit" : "submit"}
            onSubmitEditing={isNamed ? onSave : undefined}
            style={styles.field}
          />
          <View style={styles.buttons}>
            <LinkButton title={_("Cancel")} onPress={onCancel} />
            <LinkButton
              title={_("Save")}
              disabled={!isNamed}
              onPress={onSave}
              titleStyle={styles.save}
            />
          </View>
        </View>
      </KeyboardAvoider>
    </Modal>
  );
};

const NamePromptStyles = createStyleSheet(({ colors, fonts }) => ({
  description: { marginTop: 8, color: colors.text, fontSize: 16 },
  field: {
    minHeight: 48,
    marginTop: 16,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.gray50Support,
    borderRadius: 8,
    color: colors.text,
    fontSize: 18,
  },
  buttons: { marginTop: 8, flexDirection: "row", justifyContent: "flex-end" },
  save: { fontWeight: fonts.weight.semiBold },
}));
