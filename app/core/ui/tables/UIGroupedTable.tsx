import { ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from "react-native";
import { useStyles } from "../theme";
import { GroupedTableSection } from "./GroupedTableSection";
import { GroupedTableStyles } from "./GroupedTableStyles";
import type { TableSection } from "./records";

interface UIGroupedTableProps {
  /** Absent entries are skipped. */
  data: readonly (TableSection | null | undefined | false)[];
  /** False inside a screen that scrolls by itself. */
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
          // biome-ignore lint/suspicious/noArrayIndexKey: sections have no name of their own.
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
