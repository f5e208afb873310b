/*
 * Builds the settings menu as a list of sections, which SettingsPageLayout draws. Rows made by
 * pageRow open another page; the others act on their own, and several of them go through run,
 * which hands their promise to inBackground. The level comes from CurrentUserStore, so its row
 * changes with it. The sections are built anew with each render, so they hold the texts and the
 * language title of that moment.
 */
import { Image } from "expo-image";
import { Linking, View } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { AuthFactory } from "@/auth/AuthFactory";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { DeleteUserManager } from "@/auth/user/DeleteUserManager";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { NotificationPermissionManager } from "@/core/notifications/NotificationPermissionManager";
import { PAGES } from "@/core/routes/PAGES";
import type { RouteName, RouteParams } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { SettingsPageLayout, SettingsPageStyles } from "@/core/ui/tables/SettingsPageLayout";
import type { TableSection } from "@/core/ui/tables/UIGroupedTable";
import type { TableItem } from "@/core/ui/tables/UITableItem";
import { useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { storeReview } from "@/platform/storeReview";
import { offerEmail } from "@/scenes/shared/links/offerEmail";
import { LoaderScreen } from "@/scenes/shared/loader/LoaderScreen";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { SettingsSyncCell } from "./SettingsSyncCell";

/**
 * Keeps pages that expect params out of pageRow, which navigates with the name alone: the compiler
 * rejects such a call.
 */
type RouteWithoutParams = Exclude<RouteName, keyof RouteParams>;

/**
 * The numbers give the count of stars and their React keys; they don't hold a rating.
 */
const RATING_STARS = [1, 2, 3, 4, 5];

/** The first page of the settings. */
export const SettingsCorePage = () => {
  const navigator = useAppNavigator();
  const { primary: color } = useTheme().colors;
  // Selects the level alone, so changes of other user data don't render the page again through
  // this store.
  const level = useStore(CurrentUserStore, (state) => state.level);

  // The permission is checked at each press, not when the page opens, because it can change in the
  // system settings in the meantime. If it is granted, the notifications page opens. If not, an
  // alert offers the way to the system settings, and the learner presses the row again after
  // allowing notifications.
  const openNotifications = async () => {
    if (await new NotificationPermissionManager().isAllowed()) {
      navigator.go(PAGES.SETTINGS.NOTIFICATIONS);
      return;
    }
    new QVAlert(_("Enable reminders")).showWithButtons(
      _("You can do so in Settings -> Notifications"),
      [{ text: _("Open Settings"), onPress: () => void Linking.openSettings() }],
    );
  };
  // Turns asynchronous work into a press handler, so nothing starts before the press. The work is
  // called as a plain function: a method passed by name, like storeReview.ask, gets no "this" from
  // its object.
  const run = (work: () => Promise<unknown>) => () => inBackground(work(), [LogTag.SETTINGS]);
  const logOut = () => AuthFactory.getLogoutManager(navigator).logout(true);

  // A row with a subtitle gets the RightDetail style, one without it the Basic style. To change
  // parts of a row, spread it first and put the new values after it: Change Password adds a color
  // that way and replaces the chevron.
  const pageRow = (title: string, page: RouteWithoutParams, subtitle?: string): TableItem => ({
    title,
    subtitle,
    subtitleStyle: subtitle ? "RightDetail" : "Basic",
    chevron: true,
    onPress: () => navigator.go(page),
  });

  const { SETTINGS } = PAGES;
  // The level's title goes into its row just as getLevelTitle returns it, without the _ function,
  // because SettingsCorePage.test expects it in English in any interface language.
  const sections: TableSection[] = [
    { headerTitle: " ", data: [{ title: _("Sync"), component: <SettingsSyncCell /> }] },
    {
      data: [
        pageRow(_("Daily Goal"), SETTINGS.DAILY_GOAL),
        pageRow(_("Language"), SETTINGS.LANGUAGE, LanguageFactory.getHelper().getShortTitle()),
        pageRow(_("Level"), SETTINGS.LEVEL, DifficultyLevelManager.getLevelTitle(level)),
        pageRow(_("Question Types"), SETTINGS.QUESTION_TYPES),
        pageRow(_("Account"), SETTINGS.ACCOUNT),
        pageRow(_("Sound"), SETTINGS.SOUND),
        { title: _("Notifications"), chevron: true, onPress: run(openNotifications) },
        {
          title: _("Suggest an improvement"),
          chevron: true,
          // Email is the fallback: offerEmail runs only if suggestImprovement returns a falsy
          // value.
          onPress: () => InstabugManager.suggestImprovement() || offerEmail(),
        },
        {
          title: _("Rate Qolvera"),
          accessoryView: <SettingsRateCellAccessoryView />,
          chevron: true,
          onPress: run(storeReview.ask),
        },
      ],
    },
    {
      data: [{ ...pageRow(_("Change Password"), SETTINGS.CHANGE_PASSWORD), color, chevron: false }],
    },
    { data: [pageRow(_("Help"), SETTINGS.HELP), pageRow(_("Legal"), SETTINGS.LEGAL)] },
    { data: [{ title: _("Log Out"), color, onPress: run(logOut) }] },
    {
      footerTitle: " ",
      data: [
        {
          title: _("Delete Account"),
          color,
          onPress: () => new DeleteUserManager(navigator).proceedDelete(),
        },
      ],
    },
  ];

  return (
    <>
      <SettingsPageLayout title={_("Settings")} showBack={false} rightButton={{}} data={sections} />
      <LoaderScreen />
    </>
  );
};

/**
 * Decoration for the rating row, hidden from screen readers, which still have the title of the
 * row.
 */
const SettingsRateCellAccessoryView = () => {
  const styles = useStyles(SettingsPageStyles);
  const { colors } = useTheme();
  return (
    <View aria-hidden style={styles.cellAccessoryView}>
      {RATING_STARS.map((star) => (
        <Image
          key={star}
          source={IMAGE_ASSETS.ICO_STAR}
          tintColor={colors.primary}
          style={styles.starItem}
        />
      ))}
    </View>
  );
};
