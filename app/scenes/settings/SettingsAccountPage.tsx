/*
 * Lists the name and the email address of the account, each as a row that opens the page for
 * changing it. The values come from CurrentUserStore, so the rows follow a change once it is in
 * the store. If one of them is empty, the page reports an error and goes back. If
 * DevTools.getCurrent() returns something, a further row copies the user's ID.
 */
import { setStringAsync } from "expo-clipboard";
import { useEffect } from "react";
import { useStore } from "zustand";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import type { AccountField } from "@/auth/user/UserAccountUpdater";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { DevTools } from "@/core/developer/DevTools";
import { StringHelper } from "@/core/helpers/StringHelper";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

const TAGS = [LogTag.SETTINGS];
/**
 * Passed to limitedText depending on the device: 80 on a tablet, 30 on anything else.
 */
const LIMITS = { phone: 30, tablet: 80 };

const shortened = (text: string) =>
  StringHelper.limitedText(text, DeviceInfo.isTablet() ? LIMITS.tablet : LIMITS.phone);

/**
 * The message waits for the clipboard. If writing throws, no message appears and the error reaches
 * the inBackground call of the ID row.
 */
async function copy(id: string): Promise<void> {
  await setStringAsync(id);
  QVAlert.show(`Copied ${id}!`);
}

export const SettingsAccountPage = () => {
  const navigator = useAppNavigator();
  const { id, email, name } = useStore(CurrentUserStore);
  const isComplete = Boolean(name && email);

  // Runs after rendering, so the rows are drawn once even with empty values; a row with an empty
  // value is disabled. An effect is needed because a render must not navigate or show messages.
  useEffect(() => {
    if (isComplete) return;
    const text = "Error: user's data is empty on the account page.";
    new ErrorManager(text).log(TAGS).showToUser(text);
    navigator.back();
  }, [isComplete, navigator]);

  const fieldRow = (title: string, value: string, type: AccountField) => ({
    title,
    subtitle: shortened(value),
    subtitleStyle: "RightDetail" as const,
    chevron: true,
    disabled: !value.trim(),
    // The type travels in the route: SettingsAccountChangePage picks the field to edit by it.
    onPress: () => navigator.go(PAGES.SETTINGS.ACCOUNT_CHANGE, { type }),
  });
  // An id of 0 is shown but can't be copied.
  const idRow = {
    title: _("ID"),
    subtitle: shortened(String(id)),
    subtitleStyle: "RightDetail" as const,
    disabled: id === 0,
    onPress: () => inBackground(copy(String(id)), TAGS),
  };
  return (
    <SettingsPageLayout
      title={_("Account")}
      data={[
        {
          headerTitle: " ",
          data: [
            fieldRow(_("Name"), name, "name"),
            fieldRow(_("E-mail"), email, "email"),
            ...(DevTools.getCurrent() ? [idRow] : []),
          ],
        },
      ]}
    />
  );
};
