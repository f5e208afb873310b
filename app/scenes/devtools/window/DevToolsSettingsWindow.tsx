/*
 * Lays out a list of developer settings as a scrolling column of rows inside DevToolsLayout, with
 * optional extra content after the rows and an optional button. The button stands outside the
 * scroll view, so it stays visible while the rows move.
 */
import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DevToolsSettingsItemData } from "@/devtools/DevToolsSettingsItemData";
import { DevToolsLayout } from "./DevToolsLayout";
import { DevToolsSettingsItem } from "./DevToolsSettingsItem";

interface DevToolsSettingsWindowProps {
  title: string;
  /**
   * Titles must be unique within the list, because they serve as the React keys of the rows. A row
   * whose title changes is mounted anew and loses any text typed but not submitted.
   */
  settingsKeysList: readonly DevToolsSettingsItemData[];
  onClose: () => void;
  button?: { title: string; onPress: () => void };
  /** Rendered below the rows. */
  children?: ReactNode;
}

export const DevToolsSettingsWindow = (props: DevToolsSettingsWindowProps) => {
  const { title, settingsKeysList, onClose, button, children } = props;
  const styles = useStyles(DevToolsSettingsWindowStyles);
  return (
    <DevToolsLayout title={title} onClose={onClose}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        alwaysBounceVertical={false}
        style={styles.rows}
      >
        {settingsKeysList.map((item) => (
          <DevToolsSettingsItem key={item.title} item={item} />
        ))}
        {children}
      </ScrollView>
      {button && <RoundedButton {...button} style={styles.button} />}
    </DevToolsLayout>
  );
};

/**
 * With flexGrow 0 a short list takes only the height it needs; a long one stops at maxHeight and
 * scrolls.
 */
const DevToolsSettingsWindowStyles = createStyleSheet(() => ({
  rows: {
    flexGrow: 0,
    flexShrink: 1,
    maxHeight: { S_0: 400, M_390: 450, L_744: 490, XL_810: 560, XXL_1024: 780 },
  },
  button: { marginTop: 16 },
}));
