/*
 * Lays out a settings page: a header with its buttons, a grouped table, and whatever the caller
 * adds below. The layout keeps no state; it hands the sections and button settings on to
 * `NavigationHeader` and `UIGroupedTable`.
 */
import { memo, type ReactNode } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { type HeaderSlot, NavigationHeader } from "../headers/NavigationHeader";
import { createStyleSheet, useStyles } from "../theme";
import { type TableSection, UIGroupedTable } from "./UIGroupedTable";

interface SettingsPageLayoutProps {
  title: string;
  /**
   * May contain empty entries, so that a caller can write `condition && section`.
   */
  data: readonly (TableSection | null | undefined | false)[];
  onBack?: () => void;
  showBack?: boolean;
  rightButton?: HeaderSlot | null;
  /** Rendered below the table. */
  append?: ReactNode;
}

/**
 * `memo` compares the props by identity, so a `data` array or an `append` element that is built
 * anew on each render makes the whole page render again.
 */
export const SettingsPageLayout = memo((props: SettingsPageLayoutProps) => {
  const { title, data, onBack, showBack = true, rightButton, append } = props;
  const styles = useStyles(SettingsPageStyles);

  // The top edge is left out, so this container adds no inset above the header.
  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.container}>
      <NavigationHeader
        title={title}
        leftButton={{ onPress: onBack }}
        showLeftButton={showBack}
        rightButton={rightButton}
        showLine
      />
      <UIGroupedTable data={data} scrollStyle={styles.scrollContainer} />
      {append}
    </SafeAreaView>
  );
});

export const SettingsPageStyles = createStyleSheet(({ colors }) => ({
  container: { flex: 1, backgroundColor: colors.cell },
  scrollContainer: { flex: 1, backgroundColor: colors.cell },
  cellAccessoryView: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  starItem: { width: 20, height: 20 },
  syncButton: {
    maxWidth: { S_0: 120, L_744: 200, XXL_1024: 260 },
    alignItems: "center",
    justifyContent: "center",
    textAlign: "center",
  },
}));
