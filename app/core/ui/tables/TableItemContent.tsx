/*
 * Renders the text part of a table row. The item's `subtitleStyle` chooses the layout, and a
 * subtitle is shown only for "LeftDetail" and "RightDetail", not for the default "Basic".
 */
import { Text, View } from "react-native";
import { useStyles } from "../theme";
import { GroupedTableStyles } from "./GroupedTableStyles";
import type { TableItem } from "./records";

export const TableItemContent = ({ item }: { item: TableItem }) => {
  const { title, subtitle, subtitleStyle = "Basic", color, disabled, component } = item;
  const styles = useStyles(GroupedTableStyles);
  // The disabled style comes after the item's own color, so it wins where both set the same
  // property.
  const titleStyle = [styles.itemTitle, !!color && { color }, disabled && styles.itemDisabled];

  if (subtitleStyle === "LeftDetail") {
    return (
      <View style={styles.item}>
        <Text style={titleStyle}>{title}</Text>
        <Text style={[styles.itemSubtitle, styles.itemLinedSubtitle]}>{subtitle}</Text>
      </View>
    );
  }
  // Replaces both title and subtitle, but only here: a "LeftDetail" item has already returned and
  // ignores its `component`.
  if (component) return <View style={styles.content}>{component}</View>;
  return (
    <View style={styles.content}>
      <Text style={[titleStyle, styles.itemTitleBesideDetail]}>{title}</Text>
      {subtitleStyle === "RightDetail" && (
        <Text style={[styles.itemSubtitle, styles.itemRightSubtitle]}>{subtitle}</Text>
      )}
    </View>
  );
};
