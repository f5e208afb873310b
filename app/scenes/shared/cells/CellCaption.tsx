import { type StyleProp, type TextStyle, View, type ViewStyle } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { ContentIcon } from "../posters/EntityUI";
import { TermText } from "./TermText";

interface CellCaptionProps {
  entity: Entity;
  /** The maximum number of lines for the title. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The title of an item, with an icon for its type. */
export const CellCaption = ({ entity, lines = 2, style, titleStyle }: CellCaptionProps) => {
  const styles = useStyles(CellCaptionStyles);
  return (
    <View style={[styles.caption, style]}>
      <ContentIcon entity={entity} style={styles.icon} />
      <TermText
        text={entity.getTitle() ?? ""}
        term={entity.searchTerm}
        numberOfLines={lines}
        style={[styles.title, titleStyle]}
      />
    </View>
  );
};

/** Also used by the placeholders for cells that are loading, so that they have the same size. */
export const CellCaptionStyles = createStyleSheet(({ colors, fonts }) => ({
  caption: { flexDirection: "row", gap: { S_0: 6, L_744: 8 } },
  icon: { width: { S_0: 18, L_744: 22, XXL_1024: 28 } },
  title: {
    flex: 1,
    // Otherwise, browsers would make the title at least as wide as its longest word.
    minWidth: 0,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
}));
