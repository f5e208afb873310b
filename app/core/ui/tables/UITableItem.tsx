import { Pressable, View } from "react-native";
import { QVSvgCheck } from "../icons/QVSvgCheck";
import { QVSvgChevron } from "../icons/QVSvgChevron";
import { useStyles } from "../theme";
import { GroupedTableStyles } from "./GroupedTableStyles";
import type { TableItem } from "./records";
import { TableItemContent } from "./TableItemContent";

/** Phones call a chosen row selected; browsers know buttons only as pressed. */
const chosen = (isSelected?: boolean) => ({
  "aria-selected": isSelected,
  "aria-pressed": isSelected,
});

export const UITableItem = ({ item }: { item: TableItem }) => {
  const styles = useStyles(GroupedTableStyles);
  const cell = [styles.cell, item.higher && styles.itemHigher];
  const content = (
    <>
      <TableItemContent item={item} />
      {item.selected ? <QVSvgCheck style={styles.checkmark} /> : item.accessoryView}
      {item.chevron && <QVSvgChevron direction="right" style={styles.chevron} />}
    </>
  );

  if (!item.onPress) return <View style={cell}>{content}</View>;
  return (
    <Pressable
      role="button"
      {...chosen(item.selected)}
      disabled={item.disabled}
      onPress={item.onPress}
      style={({ pressed }) => [cell, pressed && styles.cellPressed]}
    >
      {content}
    </Pressable>
  );
};
