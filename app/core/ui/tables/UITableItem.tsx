import type { ReactNode } from "react";
import { type ColorValue, Pressable, Text, View } from "react-native";
import { QVSvgCheck } from "../icons/QVSvgCheck";
import { QVSvgChevron } from "../icons/QVSvgChevron";
import { createStyleSheet, useStyles } from "../theme";

export interface TableItem {
  title: string;
  subtitle?: string;
  /**
   * "Basic" shows only the title, "RightDetail" also the subtitle at the right edge, and
   * "LeftDetail" the subtitle right after the title.
   */
  subtitleStyle?: "Basic" | "RightDetail" | "LeftDetail";
  onPress?: () => void;
  disabled?: boolean;
  /** Shows an arrow: the row opens another page. */
  chevron?: boolean;
  /** Color of the title. */
  color?: ColorValue;
  /** Replaces the title and the subtitle. Ignored for "LeftDetail". */
  component?: ReactNode;
  /** Shows a check mark instead of `accessoryView`. */
  selected?: boolean;
  /** A control or text at the right edge. */
  accessoryView?: ReactNode;
  higher?: boolean;
}

/** Phones support `aria-selected` for buttons, browsers only `aria-pressed`. */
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

const TableItemContent = ({ item }: { item: TableItem }) => {
  const { title, subtitle, subtitleStyle = "Basic", color, disabled, component } = item;
  const styles = useStyles(GroupedTableStyles);
  const titleStyle = [styles.itemTitle, !!color && { color }, disabled && styles.itemDisabled];

  if (subtitleStyle === "LeftDetail") {
    return (
      <View style={styles.item}>
        <Text style={titleStyle}>{title}</Text>
        <Text style={[styles.itemSubtitle, styles.itemLinedSubtitle]}>{subtitle}</Text>
      </View>
    );
  }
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

export const GroupedTableStyles = createStyleSheet(({ colors, fonts }) => ({
  section: { marginTop: 18, marginBottom: 18 },
  sectionWithoutSpace: { marginTop: 0 },
  sectionText: {
    paddingHorizontal: 16,
    paddingVertical: 7,
    color: colors.gray90Support,
    fontSize: 14,
    lineHeight: 20,
  },
  sectionTextUppercase: { textTransform: "uppercase" },
  rows: { backgroundColor: colors.whiteBarLine },
  separator: { height: 1, marginLeft: 16, backgroundColor: colors.darkGray },
  cell: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
  },
  cellPressed: { backgroundColor: colors.backgroundDisabled },
  content: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10 },
  item: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  itemHigher: { paddingVertical: 14 },
  itemTitle: { color: colors.text, fontSize: 18, fontWeight: fonts.weight.light },
  itemTitleBesideDetail: { flexShrink: 1, minWidth: 0 },
  itemSubtitle: { color: colors.gray90Support, fontSize: 17 },
  // Without these widths, an email address would take the whole row in browsers, and too little of
  // it on phones.
  itemRightSubtitle: { flex: 1, minWidth: "55%", textAlign: "right" },
  itemLinedSubtitle: { color: colors.gray60, marginLeft: 8 },
  itemDisabled: { color: colors.textDisabled, fontSize: 18 },
  checkmark: { width: 20, height: 18, color: colors.primarySupport },
  chevron: { width: 16, height: 16, color: colors.gray45 },
  bottomGap: { height: 20 },
  menuText: { color: colors.primary },
  itemDetails: { flexGrow: 1, color: colors.gray60, textAlign: "right" },
}));
