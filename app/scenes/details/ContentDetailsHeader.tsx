/*
 * Shows the back button on the left and, once the item is known, its action buttons on the right.
 */
import { Pressable, View } from "react-native";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { EntityButtons, type EntityButtonsProps } from "@/scenes/shared/headers/EntityButtons";

export interface ContentDetailsHeaderProps extends EntityButtonsProps {
  /**
   * Undefined until the item has been loaded. The back button is there regardless, so the learner
   * can leave during a slow or failed load.
   */
  entity?: Entity;
  onBackPress: () => void;
}

const WHITE = "#fff";

export const ContentDetailsHeader = (props: ContentDetailsHeaderProps) => {
  // The remaining props go to `EntityButtons` unchanged, so a new handler in its props needs no
  // change here.
  const { entity, onBackPress, ...presses } = props;
  const styles = useStyles(HeaderStyles);
  return (
    <View style={styles.header}>
      <Pressable role="button" aria-label={_("Back")} onPress={onBackPress} style={styles.button}>
        <QVSvgArrow direction="left" color={WHITE} style={styles.arrow} />
      </Pressable>
      <View style={styles.space} />
      {entity && <EntityButtons entity={entity} color={WHITE} {...presses} />}
    </View>
  );
};

/**
 * The flexible space takes up the free width and pushes the action buttons to the right edge.
 */
const HeaderStyles = createStyleSheet(() => ({
  header: { flexDirection: "row", alignItems: "center", paddingHorizontal: { S_0: 4, L_744: 16 } },
  space: { flex: 1 },
  button: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  arrow: { width: { S_0: 18, M_390: 22 } },
}));
