/*
 * Edits one field of the user's account, chosen by the route. The text starts as the current
 * value, lives in the page's state while the learner types and reaches the account only through
 * save, which the header button and the keyboard's submit key both call. On success the page
 * closes; on failure it stays open.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ErrorManager } from "@/api/ErrorManager";
import { UserAccountUpdater } from "@/auth/user/UserAccountUpdater";
import { withLoader } from "@/core/navigator/withLoader";
import type { PAGES } from "@/core/routes/PAGES";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { QVTextField } from "@/core/ui/fields/QVTextField";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { SettingsFormStyles } from "./SettingsFormStyles";

/** Lets the learner change their name or email address. */
export const SettingsAccountChangePage = () => {
  const styles = useStyles(SettingsFormStyles);
  const navigator = useAppNavigator<typeof PAGES.SETTINGS.ACCOUNT_CHANGE>();
  // Any type other than name, even a missing one, opens the email field.
  const field = navigator.getRouteParam("type") === "name" ? "name" : "email";
  // Read on the first render only, so a later change of the user doesn't overwrite what is being
  // typed.
  const [text, setText] = useState(() => User.getCurrent()[field]);
  const title = field === "name" ? _("Name") : _("E-mail");

  const save = async () => {
    try {
      await withLoader(navigator, () => new UserAccountUpdater().updateInfo(text, field));
      // Reached only if the update succeeded. An error skips this line, so the typed text is still
      // there for another try.
      navigator.back();
    } catch (error) {
      // Handled here because both callers drop the promise with void and would not notice a
      // failure.
      new ErrorManager(error).log([LogTag.SETTINGS]).showToUser();
    }
  };

  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.container}>
      {/* Without this button, only the keyboard could save the text: going back discards it. */}
      <NavigationHeader title={title} rightButton={{ onPress: () => void save() }} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <QVTextField
          autoFocus
          removeButton
          placeholder={title}
          value={text}
          action={setText}
          returnKeyType="done"
          onSubmitEditing={() => void save()}
          variantStyle={styles.textFieldContainer}
          variantStyleTextField={styles.textField}
        />
      </ScrollView>
    </SafeAreaView>
  );
};
