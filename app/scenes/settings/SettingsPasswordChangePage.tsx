import { useEffect, useRef, useState } from "react";
import { ScrollView, Text, type TextInput, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { QVAlert } from "@/api/QVAlert";
import { ChangePasswordController } from "@/auth/user/ChangePasswordController";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import TextFieldIcon from "@/core/ui/fields/TextFieldIcon";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { SettingsFormStyles } from "./SettingsFormStyles";

const EMPTY = { current: "", password: "", confirmed: "" };
/** In milliseconds. The first field gets the focus after this time, when the page has appeared. */
const FOCUS_DELAY = 300;

export const SettingsPasswordChangePage = () => {
  const styles = useStyles(SettingsFormStyles);
  const [controller] = useState(() => new ChangePasswordController());
  const [entries, setEntries] = useState(EMPTY);
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();
  const first = useRef<TextInput>(null);
  const second = useRef<TextInput>(null);
  const third = useRef<TextInput>(null);

  useEffect(() => {
    const timer = timers.after(FOCUS_DELAY, () => first.current?.focus());
    return () => timers.cancel(timer);
  }, []);

  const submit = async () => {
    setError(undefined);
    setIsBusy(true);
    const { current, password, confirmed } = entries;
    const fault = await controller.validateAndChange(current, password, confirmed);
    setIsBusy(false);
    setError(fault);
    if (fault) return;
    QVAlert.show(_("Your password has been changed successfully."));
    setEntries(EMPTY);
  };
  const field = (name: keyof typeof EMPTY, placeholder: string) => ({
    isSecure: true,
    disableMessages: true,
    placeholder,
    value: entries[name],
    action: (text: string) => setEntries((old) => ({ ...old, [name]: text })),
  });

  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.container}>
      <NavigationHeader />
      <KeyboardAvoider>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          bounces={false}
          contentContainerStyle={styles.formContainer}
        >
          <View style={styles.form}>
            <TextFieldIcon
              ref={first}
              {...field("current", _("Current Password"))}
              returnKeyType="next"
              onSubmit={() => second.current?.focus()}
            />
            <TextFieldIcon
              ref={second}
              {...field("password", _("New Password"))}
              returnKeyType="next"
              onSubmit={() => third.current?.focus()}
            />
            <TextFieldIcon
              ref={third}
              {...field("confirmed", _("Confirm New Password"))}
              returnKeyType="done"
              onSubmit={() => void submit()}
            />
            <LiveRegion text={error ?? ""} />
            {!!error && <Text style={styles.errorMessage}>{error}</Text>}
            <RoundedButton
              title={_("Continue")}
              disabled={Object.values(entries).includes("")}
              onPress={() => void submit()}
            />
          </View>
        </ScrollView>
      </KeyboardAvoider>
      {isBusy && <QVLoader />}
    </SafeAreaView>
  );
};
