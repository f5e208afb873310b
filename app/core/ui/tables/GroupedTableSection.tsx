/*
 * Renders one section of a table: a block of rows with an optional text above and below it. The
 * section record decides which texts and spacing apply, and `UITableItem` draws each row.
 */
import { Fragment } from "react";
import { type StyleProp, Text, type TextStyle, View } from "react-native";
import { useStyles } from "../theme";
import { GroupedTableStyles } from "./GroupedTableStyles";
import type { TableSection } from "./records";
import { UITableItem } from "./UITableItem";

interface GroupedTableSectionProps {
  section: TableSection;
  headerTextStyle?: StyleProp<TextStyle>;
}

export const GroupedTableSection = ({ section, headerTextStyle }: GroupedTableSectionProps) => {
  const { headerTitle, footerTitle, uppercaseTitle, noSpace, data } = section;
  const styles = useStyles(GroupedTableStyles);
  // The uppercase style comes last, so it wins over `headerTextStyle`. The footer gets neither of
  // the two.
  const header = [
    styles.sectionText,
    headerTextStyle,
    uppercaseTitle && styles.sectionTextUppercase,
  ];

  // An empty title counts as none. The separator belongs to the row below it and is skipped for
  // the first row, so three rows get two separators and a single row gets none.
  return (
    <View style={[styles.section, noSpace && styles.sectionWithoutSpace]}>
      {!!headerTitle && <Text style={header}>{headerTitle}</Text>}
      <View style={styles.rows}>
        {data.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and rows keep no state.
          <Fragment key={index}>
            {index > 0 && <View style={styles.separator} />}
            <UITableItem item={item} />
          </Fragment>
        ))}
      </View>
      {!!footerTitle && <Text style={styles.sectionText}>{footerTitle}</Text>}
    </View>
  );
};
