import { inBackground } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { LogTag } from "@/core/shared/LogTag";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LoaderScreen } from "@/scenes/shared/loader/LoaderScreen";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { SettingsSyncCell } from "./SettingsSyncCell";

/** The first page of the settings. */
export const SettingsCorePage = () => {
  const navigator = useAppNavigator();
  const { colors } = useTheme();
  const logOut = () =>
    inBackground(AuthFactory.getLogoutManager(navigator).logout(true), [LogTag.AUTH]);

  return (
    <>
      <SettingsPageLayout
        title={_("Settings")}
        showBack={false}
        rightButton={{
          component: <LinkButton title={_("Done")} onPress={() => navigator.back()} />,
        }}
        data={[
          { headerTitle: " ", data: [{ title: _("Sync"), component: <SettingsSyncCell /> }] },
          {
            footerTitle: " ",
            data: [{ title: _("Log Out"), color: colors.primary, onPress: logOut }],
          },
        ]}
      />
      <LoaderScreen />
    </>
  );
};
