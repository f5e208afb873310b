import { memo, type ReactNode, useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { type HeaderSlot, NavigationHeader } from "../headers/NavigationHeader";
import { useStyles } from "../theme";
import type { TableSection } from "./records";
import { SettingsPageStyles } from "./SettingsPageStyles";
import { UIGroupedTable } from "./UIGroupedTable";

interface SettingsPageLayoutProps {
  title: string;
  data: readonly (TableSection | null | undefined | false)[];
  onBack?: () => void;
  showBack?: boolean;
  rightButton?: HeaderSlot | null;
  /** Stands below the table. */
  append?: ReactNode;
}

export const SettingsPageLayout = memo((props: SettingsPageLayoutProps) => {
  const { title, data, onBack, showBack = true, rightButton, append } = props;
  const styles = useStyles(SettingsPageStyles);
  const insets = useContext(SafeAreaInsetsContext);

  return (
    <View style={[styles.container, { paddingBottom: insets?.bottom ?? 0 }]}>
      <NavigationHeader
        title={title}
        leftButton={{ onPress: onBack }}
        showLeftButton={showBack}
        rightButton={rightButton}
        showLine
      />
      <UIGroupedTable data={data} scrollStyle={styles.scrollContainer} />
      {append}
    </View>
  );
});
