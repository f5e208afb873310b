import { Text, View } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { DateManager } from "@/core/helpers/DateManager";
import { LogTag } from "@/core/shared/LogTag";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { SettingsPageStyles } from "@/core/ui/tables/SettingsPageLayout";
import { GroupedTableStyles } from "@/core/ui/tables/UITableItem";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";

const SettingsSyncCellStyles = createStyleSheet(() => ({
  row: { flex: 1, minHeight: 48, flexDirection: "row", columnGap: 8, alignItems: "center" },
  /**
   * Otherwise, browsers would shrink the title until it's unreadable, to make room for the time.
   */
  title: { flexShrink: 0 },
  /** Next to a long title, as in Russian, the time wraps to two lines. */
  time: { flexShrink: 1 },
}));

const startSync = () =>
  inBackground(SynchronizeManager.getInstance().sync(SyncSpot.All, { useDelay: true }), [
    LogTag.SYNC,
  ]);

/** Keeps "am" or "pm" on the same line as the time. */
const withoutLonelyEnd = (time: string) => time.replace(/ (?=[ap]m$)/, "\u00a0");

/** Starts a sync when pressed. Shows whether a sync is running, or the time of the last sync. */
export const SettingsSyncCell = () => {
  const styles = useStyles(SettingsSyncCellStyles);
  const table = useStyles(GroupedTableStyles);
  const { syncButton } = useStyles(SettingsPageStyles);
  const isConnected = useStore(ConnectionStore, ({ connected }) => connected);
  const { hasFailed, isSyncing, lastSyncTimestamp } = useStore(SyncStateStore);
  const lastSync = withoutLonelyEnd(new DateManager().getSyncDateString(lastSyncTimestamp));
  const outcome = [
    hasFailed && _("Couldn't sync"),
    lastSyncTimestamp > 0 && _("Synced on {0}", lastSync),
  ].filter(Boolean);

  if (!isConnected || isSyncing) {
    return (
      <View style={styles.row}>
        <Text style={table.itemDisabled}>
          {isConnected ? _("Syncing...") : _("No Internet connection")}
        </Text>
      </View>
    );
  }
  return (
    <Touchable role="button" onPress={startSync} style={styles.row}>
      <FittedText
        text={_("Sync")}
        style={[table.itemTitle, table.menuText, syncButton, styles.title]}
      />
      {outcome.length > 0 && (
        <Text style={[table.itemSubtitle, table.itemDetails, styles.time]}>
          {outcome.join("\n")}
        </Text>
      )}
    </Touchable>
  );
};
