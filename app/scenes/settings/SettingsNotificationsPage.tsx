import { useState } from "react";
import { Text, View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { DateManager } from "@/core/helpers/DateManager";
import { LogTag } from "@/core/shared/LogTag";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { TimeField } from "@/core/ui/fields/TimeField";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { switchRow } from "@/core/ui/tables/switchRow";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { queueSettings } from "@/preferences/unsentSettings";
import { sendSettings } from "@/sync/userData/sendSettings";
import { SettingsFormStyles } from "./SettingsFormStyles";
import { useLeaving } from "./useLeaving";

const TAGS = [LogTag.SETTINGS, LogTag.DAILY_GOAL];

export const SettingsNotificationsPage = () => {
  const styles = useStyles(SettingsFormStyles);
  const [settings] = useState(() => SettingsFactory.reminderSettings());
  const [isEnabled, setIsEnabled] = useState(() => settings.isEnabled());
  const [time, setTime] = useState(() =>
    new DateManager().getDateFromHoursAndMinutes(...settings.getReminderTime()),
  );
  const [isPickerShown, setIsPickerShown] = useState(false);

  const changeIsEnabled = (value: boolean) => {
    settings.setIsEnabled(value);
    setIsEnabled(value);
  };
  const changeTime = (value: Date) => {
    settings.setReminderTime(value.getHours(), value.getMinutes());
    queueSettings({
      reminders: { daily_practice: new DateManager().convertDateToReminderString(value) },
    });
    setTime(value);
  };
  useLeaving(() => {
    inBackground(NotificationManager.updateReminders(), TAGS);
    inBackground(sendSettings(), TAGS);
  });

  return (
    <SettingsPageLayout
      title={_("Notifications")}
      data={[
        {
          headerTitle: " ",
          data: [
            switchRow(_("Daily goal reminder"), isEnabled, changeIsEnabled),
            {
              title: _("Reminder time"),
              disabled: !isEnabled,
              accessoryView: (
                <Text style={[styles.settingsTextValue, !isEnabled && styles.disabledText]}>
                  {new DateManager().convertDateToTimeString(time)}
                </Text>
              ),
              onPress: () => setIsPickerShown(!isPickerShown),
            },
          ],
        },
      ]}
      append={
        isPickerShown && (
          <View style={styles.picker}>
            <View style={styles.pickerButtonContainer}>
              <LinkButton title={_("Done")} onPress={() => setIsPickerShown(false)} />
            </View>
            <TimeField
              isOpenAtOnce
              value={time}
              onChange={changeTime}
              label={_("Time of the reminder")}
            />
          </View>
        )
      }
    />
  );
};
