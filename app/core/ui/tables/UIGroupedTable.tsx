import { Fragment } from "react";
import {
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useStyles } from "../theme";
import { GroupedTableStyles, type TableItem, UITableItem } from "./UITableItem";

export interface TableSection {
  /** A single space leaves an empty line. */
  headerTitle?: string;
  footerTitle?: string;
  uppercaseTitle?: boolean;
  /** Removes the space above the section. */
  noSpace?: boolean;
  data: readonly TableItem[];
}

interface UIGroupedTableProps {
  /** Null, undefined and false are skipped. */
  data: readonly (TableSection | null | undefined | false)[];
  /** Set it to false on a page that already scrolls. */
  scrollable?: boolean;
  scrollStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
}

export const UIGroupedTable = (props: UIGroupedTableProps) => {
  const { data, scrollable = true, scrollStyle, headerTextStyle } = props;
  const styles = useStyles(GroupedTableStyles);
  const sections = data.map(
    (section, index) =>
      section && (
        <GroupedTableSection
          // biome-ignore lint/suspicious/noArrayIndexKey: sections have no ID.
          key={index}
          section={section}
          headerTextStyle={headerTextStyle}
        />
      ),
  );

  if (!scrollable) return <View>{sections}</View>;
  return (
    <ScrollView style={scrollStyle}>
      {sections}
      <View style={styles.bottomGap} />
    </ScrollView>
  );
};

interface GroupedTableSectionProps {
  section: TableSection;
  headerTextStyle?: StyleProp<TextStyle>;
}

const GroupedTableSection = ({ section, headerTextStyle }: GroupedTableSectionProps) => {
  const { headerTitle, footerTitle, uppercaseTitle, noSpace, data } = section;
  const styles = useStyles(GroupedTableStyles);
  const header = [
    styles.sectionText,
    headerTextStyle,
    uppercaseTitle && styles.sectionTextUppercase,
  ];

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
